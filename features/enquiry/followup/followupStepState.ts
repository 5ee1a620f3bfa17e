import { type DateValue, getNextFollowupDate } from '@/core/dates/dates';
import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { Config } from '@/core/settings/config';
import {
  type OptionItem,
  selectSingleDataFromDropDownList,
  type SelectionValue,
} from '@/core/values/selection';
import { type ContactChoices, noContactChoices } from '@/features/followups/contactChoices';
import {
  createTestDrivePreference,
  drivesDoneEffects,
  type TestDrivePreference,
} from '@/features/followups/testDrive/drivesDone';

/**
 * The values of the follow-up step: the current conversation with the customer, and the next follow-up. A list is
 * undefined while it is loading.
 */
export type FollowupInformationType = ContactChoices & {
  likelyPurchaseDate: DateValue | null;
  nextFollowUpDateAndTime: DateValue | null;
  /** Contains a single status, which the back end derives from the purchase date */
  leadStatusList: OptionItem[] | undefined;
  leadStatusValue: SelectionValue | null;
  assignToList: OptionItem[] | undefined;
  assignToValue: SelectionValue | null;
  comment: string;
  /** `TEST_DRIVE` while the test-drive form replaces the step */
  followupType: 'GENERAL' | 'TEST_DRIVE';
  testDriveCheckbox: boolean;
  testDrivePreferenceList: TestDrivePreference[];
  nextFollowupTestDriveCheckbox: boolean;
  drivingLicenseNumber: string;
  drivingLicenseExpiryDate: DateValue | null;
  /** The quotation that is sent once the enquiry is created */
  quotationDetails: QuotationPayload | null;
  isQuotationToBeSent: boolean;
  /** True while the quotation form replaces the step */
  showQuotation: boolean;
};

export const createInitialFollowupInformation = (): FollowupInformationType => ({
  likelyPurchaseDate: null,
  nextFollowUpDateAndTime: getNextFollowupDate(),
  ...noContactChoices,
  leadStatusList: [],
  leadStatusValue: null,
  assignToList: undefined,
  assignToValue: null,
  comment: '',
  followupType: 'GENERAL',
  testDriveCheckbox: false,
  testDrivePreferenceList: [],
  nextFollowupTestDriveCheckbox: false,
  drivingLicenseNumber: '',
  drivingLicenseExpiryDate: null,
  quotationDetails: null,
  isQuotationToBeSent: false,
  showQuotation: false,
});

const testDriveStage = (stages: OptionItem[] | undefined): SelectionValue | null =>
  selectSingleDataFromDropDownList(stages, Config.TEST_DRIVE_ID) ?? null;

/**
 * Ticks or unticks the check box for a completed test drive. This also sets the current stage to "test drive" or clears
 * it, and clears the next stage, which the user must choose again.
 */
function tickDriveDone(next: FollowupInformationType, isDone: boolean) {
  next.testDriveCheckbox = isDone;
  next.testDrivePreferenceList = isDone ? [createTestDrivePreference()] : [];
  next.currentFollowupStageValue = isDone ? testDriveStage(next.currentFollowupStageList) : null;
  tickDrivePlanned(next, false);
}

function tickDrivePlanned(next: FollowupInformationType, isPlanned: boolean) {
  next.nextFollowupTestDriveCheckbox = isPlanned;
  next.nextFollowupStageValue = isPlanned ? testDriveStage(next.nextFollowupStageList) : null;
}

export const followupInformationReducer = fieldReducer<FollowupInformationType>()({
  ...drivesDoneEffects,
  TEST_DRIVE_CHECKBOX: tickDriveDone,
  NEXT_FOLLOWUP_TEST_DRIVE_CHECKBOX: tickDrivePlanned,
  CURRENT_FOLLOWUP_MODE_VALUE(next, mode: SelectionValue | null) {
    next.currentFollowupModeValue = mode;
    if (next.testDriveCheckbox) tickDriveDone(next, false);
  },
  NEXT_FOLLOWUP_MODE_VALUE(next, mode: SelectionValue | null) {
    next.nextFollowupModeValue = mode;
    tickDrivePlanned(next, false);
  },
});
