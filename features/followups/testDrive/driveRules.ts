import {
  isFeatureEnabledGrowthBook,
  mandatoryConfigurationFromGrowthBook,
} from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type Fault } from '@/widgets/form/passes';
import { type TestDrivePreference } from './drivesDone';

// What must be told of a test drive.

const measures = [
  {
    name: 'distance',
    field: 'TEST_DRIVE_DISTANCE',
    atLeastOne: 'TEST_DRIVE_DISTANCE_CANNOT_LESS_THAN_ONE_KMS',
    missing: 'testDriveDetails.errors.enterDistance',
    tooLow: 'testDriveDetails.errors.enterDistanceConnotLessThanOneKms',
  },
  {
    name: 'duration',
    field: 'TEST_DRIVE_DURATION',
    atLeastOne: 'TEST_DRIVE_DURATION_CANNOT_LESS_THAN_ONE_Minute',
    missing: 'testDriveDetails.errors.entertDuration',
    tooLow: 'testDriveDetails.errors.entertDurationCannotLessThanOneMinute',
  },
] as const;

/** How far and how long somebody drove, where that must be told. */
export function measureFaults(drive: { distance: string; duration: string | number }): Fault[] {
  return measures.flatMap(({ name, field, atLeastOne, missing, tooLow }): Fault[] => {
    if (!isFeatureEnabledGrowthBook(field) || !mandatoryConfigurationFromGrowthBook(field)) return [];
    const value = Number(drive[name]);
    return [
      [!value, missing],
      [value < 1 && isFeatureEnabledGrowthBook(atLeastOne), tooLow],
    ];
  });
}

export const noModelFault = ({ modelValue }: TestDrivePreference): Fault => [
  !idOf(modelValue),
  'addFollowUps.errors.model',
];

/** All of one drive's come before the next one's. */
export function drivesDoneFaults(drives: TestDrivePreference[]): Fault[] {
  const isByVehicle = isFeatureEnabledGrowthBook('TEST_DRIVE_VEHICLE');
  const isVariantRequired =
    !isByVehicle && mandatoryConfigurationFromGrowthBook('FOLLOWUP_TEST_DRIVE_VARIANT');
  return drives.flatMap((drive): Fault[] => [
    noModelFault(drive),
    [isByVehicle && !idOf(drive.testDriveVehicleValue), 'addFollowUps.errors.selectTestDriveVehicle'],
    ...measureFaults(drive),
    [isVariantRequired && !idOf(drive.variantValue), 'addFollowUps.errors.varient'],
  ]);
}
