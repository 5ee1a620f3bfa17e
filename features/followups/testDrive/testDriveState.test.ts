import { chosen } from '@/backend/chosen';
import { createInitialTestDriveDetails, testDriveDetailsReducer } from './testDriveState';

test('choosing another model for a test drive clears its vehicle and variant', () => {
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
