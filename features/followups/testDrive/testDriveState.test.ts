import { createInitialTestDriveDetails, testDriveDetailsReducer } from './testDriveState';

test("another model takes the chosen vehicle and variant away; the planned drive's stay", () => {
  const choice = (_id: string) => ({ selectedList: [{ _id, value: _id }], text: _id });
  const chosen = {
    ...createInitialTestDriveDetails(),
    testDriveVehicleValue: choice('car'),
    variantValue: choice('sport'),
    nextFollowupVariantValue: choice('city'),
  };
  expect(testDriveDetailsReducer(chosen, { type: 'MODEL_VALUE', value: choice('B') })).toEqual({
    ...chosen,
    modelValue: choice('B'),
    testDriveVehicleValue: null,
    variantValue: null,
  });
});
