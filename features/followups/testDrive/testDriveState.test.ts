import { chosen } from '@/backend/chosen';
import { createInitialTestDriveDetails, testDriveDetailsReducer } from './testDriveState';

test('another model clears the chosen vehicle and variant, but not those of the planned drive', () => {
  const drive = {
    ...createInitialTestDriveDetails(),
    testDriveVehicleValue: chosen('car'),
    variantValue: chosen('sport'),
    nextFollowupVariantValue: chosen('city'),
  };
  expect(testDriveDetailsReducer(drive, { type: 'MODEL_VALUE', value: chosen('B') })).toEqual({
    ...drive,
    modelValue: chosen('B'),
    testDriveVehicleValue: null,
    variantValue: null,
  });
});
