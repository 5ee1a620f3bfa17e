import { isPastDay } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn, isRequired } from '@/core/settings/remoteSettings';
import {
  idOf,
  type OptionItem,
  selectSingleDataFromDropDownList,
  type SelectionValue,
} from '@/core/values/selection';
import { closedFault, variantFault } from '@/features/followups/leadModels';
import {
  distanceFaults,
  drivesDoneFaults,
  durationFaults,
  noModelFault,
} from '@/features/followups/testDrive/driveRules';
import { createTestDrivePreference } from '@/features/followups/testDrive/drivesDone';
import { type Fault, passes } from '@/widgets/form/passes';
import { type AddFollowupData } from './followupState';

// Rules for what a lead's follow-up shows, requires and refuses.

const testDriveStage = (stages: OptionItem[] | undefined): SelectionValue | null =>
  selectSingleDataFromDropDownList(stages, Config.TEST_DRIVE_ID) ?? null;

/** Returns the stage of the current follow-up. If a test drive is ticked, the stage is always the test drive. */
export const currentStage = (data: AddFollowupData) =>
  data.TestDriveCheckbox ? testDriveStage(data.currentFollowupStageList) : data.currentFollowupStageValue;

export const nextStage = (data: AddFollowupData) =>
  data.testDriveToBeDone ? testDriveStage(data.nextFollowupStageList) : data.nextFollowupStageValue;

export const isTestDrivePlanned = (data: AddFollowupData) => idOf(nextStage(data)) === Config.TEST_DRIVE_ID;

/** Tells whether a finished test drive and the next one have separate fields for their vehicles. */
export const hasSeparateNextDrive = () => isOn('ENABLE_NEXTFOLLOWUP_SIMULTAINIOUSLY');

export const isRequestToLost = ({ currentStatusValue }: AddFollowupData) =>
  idOf(currentStatusValue) === Config.REQ_LOST_ID;

/**
 * Creates a function that tells whether the chosen reason for losing the lead requires a further detail: the day of a
 * later purchase, or a remark. The market's settings list these reasons.
 */
const isReasonWith =
  (detail: 'delayDate' | 'lostRemarks') =>
  ({ requestToLostReasonValue }: AddFollowupData) =>
    !!getValueFromGrowthBook('REQUEST_TO_LOST_REASON_ID')[detail]?.includes(
      idOf(requestToLostReasonValue) ?? '',
    );
export const isDelayedPurchase = isReasonWith('delayDate');
export const isRemarkedLoss = isReasonWith('lostRemarks');

const isAtBank = (status: string | undefined) =>
  status === Config.IN_PROCESS_BANK_APPLICATION || status === Config.BANK_APPROVED;

/** Tells whether the lead's status depends on the customer's bank instead of the purchase date. */
export const isLeadAtBank = ({ enquiryDetails }: AddFollowupData) => isAtBank(enquiryDetails?.status);

export const isBankForStatus = ({ currentStatusValue }: AddFollowupData) =>
  idOf(currentStatusValue) === Config.BANK_APPROVED && isOn('BANK_APPROVAL');

export const isBankForStage = ({ currentFollowupStageValue }: AddFollowupData) =>
  idOf(currentFollowupStageValue) === Config.FOLLOWUP_BANK_APPROVED && isOn('FOLLOWUP_BANK_LIST');

/**
 * Returns the validation errors of finished test drives. A missing signature is an error only in markets that record a
 * single test drive for each follow-up.
 */
function testDriveFaults(data: AddFollowupData): Fault[] {
  if (!data.TestDriveCheckbox) return [];
  if (isOn('MULTIPLE_TEST_DRIVE_FOLLOWUP')) return drivesDoneFaults(data.testDrivePreferenceList);
  const [drive = createTestDrivePreference()] = data.testDrivePreferenceList;
  return [
    noModelFault(drive),
    ...distanceFaults(drive),
    ...durationFaults(drive),
    [
      !data.digitalSignatureURL &&
        isOn('TEST_DRIVE_DIGITAL_SIGNATURE') &&
        isRequired('TEST_DRIVE_DIGITAL_SIGNATURE'),
      'testDriveDetails.errors.uploadSignature',
      'signature',
    ],
  ];
}

const lossFaults = (data: AddFollowupData): Fault[] => [
  [
    isDelayedPurchase(data) && !data.requestToLostWithDelayedDate,
    'addFollowUps.errors.requestToLostReasonWithDelayedDate',
    'requestToLostWithDelayedDate',
  ],
  [
    isRemarkedLoss(data) && !data.requestToLostReason,
    'addFollowUps.errors.requestToLostReasonsTextInput',
    'requestToLostReason',
  ],
  [
    !idOf(data.requestToLostReasonValue),
    'addFollowUps.errors.requestToLostReasons',
    'requestToLostReasonValue',
  ],
];

const nextContactFaults = (data: AddFollowupData): Fault[] => [
  [!data.nextFollowUpDateAndTime, 'addFollowUps.errors.selectFollowUpdate', 'nextFollowUpDateAndTime'],
  // The name of this error text mentions a date, but the text asks for the mode.
  [!idOf(data.nextFollowupModeValue), 'addFollowUps.errors.selectNextFollowupDate', 'nextFollowupModeValue'],
  [!idOf(nextStage(data)), 'addFollowUps.errors.selectNextFollowUpStage', 'nextFollowupStageValue'],
  ...(isTestDrivePlanned(data) ? plannedDriveFaults(data) : []),
];

/**
 * Marks the validation errors of the next test drive, so that the fields of this test drive show them. The errors of a
 * finished test drive are marked with its row number.
 */
export const PLANNED_DRIVE = 'planned drive';

function plannedDriveFaults(data: AddFollowupData): Fault[] {
  const isDone = data.TestDriveCheckbox;
  const isSeparate = hasSeparateNextDrive();
  const hasModel = !!idOf(data.modelValue);
  const hasVehicle = !!idOf(data.testDriveVehicleValue);
  const hasVariant = !!idOf(data.variantValue);
  const hasNextVehicle = !!idOf(data.nextFollowupTestDriveVehicleValue);

  function lacksVariant() {
    if (!isSeparate) return !hasVariant && !hasVehicle;
    if (isDone && !hasVariant) {
      return !hasVehicle && !isOn('MULTIPLE_TEST_DRIVE_FOLLOWUP');
    }
    return !idOf(data.nextFollowupVariantValue) && !hasNextVehicle;
  }
  /**
   * Returns which test drive shows the error about a missing value: the finished test drive (row 0) if it has its own
   * fields and lacks the value, otherwise the next test drive.
   */
  const partOf = (isKnownOfDone: boolean) => (isSeparate && isDone && !isKnownOfDone ? 0 : PLANNED_DRIVE);

  return [
    [
      isSeparate ? (isDone && !hasModel) || !idOf(data.nextFollowupModelValue) : !hasModel,
      'addFollowUps.errors.model',
      'modelValue',
      partOf(hasModel),
    ],
    [
      isOn('TEST_DRIVE_VEHICLE') && !(isSeparate && !isDone ? hasNextVehicle : hasVehicle),
      'addFollowUps.errors.selectTestDriveVehicle',
      'testDriveVehicleValue',
      partOf(hasVehicle),
    ],
    [
      isRequired('FOLLOWUP_TEST_DRIVE_VARIANT') && lacksVariant(),
      'addFollowUps.errors.varient',
      'variantValue',
      partOf(hasVariant),
    ],
  ];
}

/**
 * Tells whether the follow-up may be sent, and shows the first error. A lead that is to be marked as lost needs no next
 * follow-up.
 */
export function validateEnquiryAddFollowupSubmit(data: AddFollowupData, lead = data.enquiryDetails): boolean {
  const isLost = isRequestToLost(data);
  return passes([
    closedFault(lead),
    variantFault(lead),
    [!isLost && !data.likelyPurchaseDate, 'addFollowUps.errors.enterLikelyPurDate', 'likelyPurchaseDate'],
    [
      !isLost && isPastDay(data.likelyPurchaseDate),
      'addFollowUps.errors.canSelectPrevDate',
      'likelyPurchaseDate',
    ],
    [!idOf(data.currentStatusValue), 'addFollowUps.errors.selectCurrentStatus', 'currentStatusValue'],
    [isBankForStatus(data) && !idOf(data.bankValue), 'addFollowUps.errors.selectBank', 'bankValue'],
    [
      !idOf(data.currentFollowupModeValue),
      'addFollowUps.errors.selectCurrentMode',
      'currentFollowupModeValue',
    ],
    [!idOf(currentStage(data)), 'addFollowUps.errors.selectCurrentStage', 'currentFollowupStageValue'],
    ...testDriveFaults(data),
    ...(isLost ? lossFaults(data) : nextContactFaults(data)),
  ]);
}
