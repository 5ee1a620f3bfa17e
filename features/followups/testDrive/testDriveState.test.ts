import { chosen } from '@/backend/chosen';
import { createSection } from '@/core/screen/screenStore';
import { createInitialTestDriveDetails, testDriveDetailsReducer } from './testDriveState';
import { testDriveVehicleCascade } from './testDriveVehicle';

test('choosing another model for a test drive clears its vehicle and variant', () => {
  const drive = {
    ...createInitialTestDriveDetails(),
    testDriveVehicleValue: chosen('car'),
    variantValue: chosen('sport'),
    nextFollowupVariantValue: chosen('city'),
  };
  const other = { ...drive, modelValue: chosen('B'), testDriveVehicleValue: null, variantValue: null };
  expect(testDriveDetailsReducer(drive, { type: 'MODEL_VALUE', value: chosen('B') })).toEqual(other);

  const { read, write } = createSection(testDriveDetailsReducer, drive);
  testDriveVehicleCascade(read, write, async () => {}).MODEL_VALUE(chosen('B'));
  expect(read()).toEqual(other);
});
