import { isAskedAndRequired, isOn, isRequired } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { store } from '@/core/store/store';
import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type TextKey } from '@/i18n/i18n';
import { type Fault } from '@/widgets/form/passes';
import { type TestDrivePreference } from './drivesDone';

// The rules for what a test drive must contain.

/**
 * Tells whether the user still has to choose from a list. A new enquiry can also be created without a network, so it
 * doesn't require a choice from a list that only the service can provide.
 */
export const isChoiceMissing = (
  value: SelectionValue | null,
  options: OptionItem[] | undefined,
  isNewEnquiry: boolean,
) => !idOf(value) && !(isNewEnquiry && !options?.length && !store.getState().app.isInternetAvailable);

type Measures = { distance: string; duration: string | number };

/**
 * Creates the validation rule for the distance or the duration of a test drive. Some markets require the value, and
 * some of them also require that it is at least 1.
 */
const measureFaults =
  (
    field: 'TEST_DRIVE_DISTANCE' | 'TEST_DRIVE_DURATION',
    name: keyof Measures,
    missing: TextKey,
    [atLeastOne, tooLow]: [SwitchKey, TextKey],
  ) =>
  (drive: Measures, row?: number): Fault[] => {
    if (!isAskedAndRequired(field)) return [];
    const value = Number(drive[name]);
    return [
      [!value, missing, name, row],
      [value < 1 && isOn(atLeastOne), tooLow, name, row],
    ];
  };

export const distanceFaults = measureFaults(
  'TEST_DRIVE_DISTANCE',
  'distance',
  'testDriveDetails.errors.enterDistance',
  [
    'TEST_DRIVE_DISTANCE_CANNOT_LESS_THAN_ONE_KMS',
    'testDriveDetails.errors.enterDistanceConnotLessThanOneKms',
  ],
);

export const durationFaults = measureFaults(
  'TEST_DRIVE_DURATION',
  'duration',
  'testDriveDetails.errors.entertDuration',
  [
    'TEST_DRIVE_DURATION_CANNOT_LESS_THAN_ONE_Minute',
    'testDriveDetails.errors.entertDurationCannotLessThanOneMinute',
  ],
);

export const noModelFault = ({ modelValue }: TestDrivePreference, row = 0): Fault => [
  !idOf(modelValue),
  'addFollowUps.errors.model',
  'modelValue',
  row,
];

/** Returns the validation errors of all test drives, one drive after the other. */
export function drivesDoneFaults(drives: TestDrivePreference[], isNewEnquiry = false): Fault[] {
  const isByVehicle = isOn('TEST_DRIVE_VEHICLE');
  const isVariantRequired = !isByVehicle && isRequired('FOLLOWUP_TEST_DRIVE_VARIANT');
  return drives.flatMap((drive, row): Fault[] => [
    noModelFault(drive, row),
    [
      isByVehicle && isChoiceMissing(drive.testDriveVehicleValue, drive.testDriveVehicleList, isNewEnquiry),
      'addFollowUps.errors.selectTestDriveVehicle',
      'testDriveVehicleValue',
      row,
    ],
    ...distanceFaults(drive, row),
    ...durationFaults(drive, row),
    [isVariantRequired && !idOf(drive.variantValue), 'addFollowUps.errors.varient', 'variantValue', row],
  ]);
}
