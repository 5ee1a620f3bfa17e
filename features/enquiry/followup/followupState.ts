import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import {
  createTestDrivePreference,
  drivesDoneEffects,
  type TestDrivePreference,
} from '@/features/followups/testDrive/drivesDone';

/** What was done with the customer, and what comes next. A list is undefined while it is on its way. */
export type FollowupInformationType = {
  likelyPurchaseDate: DateValue | null;
  nextFollowUpDateAndTime: DateValue | null;
  currentFollowupModeList?: OptionItem[];
  currentFollowupModeValue: SelectionValue | null;
  currentFollowupStageList?: OptionItem[];
  currentFollowupStageValue: SelectionValue | null;
  nextFollowupModeList?: OptionItem[];
  nextFollowupModeValue: SelectionValue | null;
  nextFollowupStageList?: OptionItem[];
  nextFollowupStageValue: SelectionValue | null;
  leadStatusList: OptionItem[];
  leadStatusValue: SelectionValue | null;
  assignToList?: OptionItem[];
  assignToValue: SelectionValue | null;
  comment: string;
  /** The test-drive form takes the step's place. */
  followupType: 'GENERAL' | 'TEST_DRIVE';
  testDriveCheckbox: boolean;
  testDrivePreferenceList: TestDrivePreference[];
  nextFollowupTestDriveCheckbox: boolean;
  drivingLicenseNumber: string;
  drivingLicenseExpiryDate: DateValue | null;
  /** Goes out once the enquiry is created */
  quotationDetails: QuotationPayload | null;
  isQuotationToBeSent: boolean;
  /** The quotation form takes the step's place. */
  showQuotation: boolean;
};

export const createInitialFollowupInformation = (): FollowupInformationType => ({
  likelyPurchaseDate: null,
  nextFollowUpDateAndTime: null,
  currentFollowupModeValue: null,
  currentFollowupStageValue: null,
  nextFollowupModeValue: null,
  nextFollowupStageValue: null,
  leadStatusList: [],
  leadStatusValue: null,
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

export const followupInformationReducer = fieldReducer<FollowupInformationType>()({
  ...drivesDoneEffects,
  TEST_DRIVE_CHECKBOX(next, isDone: boolean) {
    next.testDriveCheckbox = isDone;
    next.testDrivePreferenceList = isDone ? [createTestDrivePreference()] : [];
  },
  PRE_DEFINE_DATA(next, value: Partial<FollowupInformationType>) {
    Object.assign(next, value);
  },
});
