import { type QuotationPayload } from '@/core/enquiry/quotationPayload';
import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type TestDriveVehicleOption } from '@/services/masters/testDriveVehicles';

/** A test drive that the customer has taken. */
export type TestDrivePreference = {
  id: string;
  modelValue: SelectionValue | null;
  variantList: OptionItem[];
  variantValue: SelectionValue | null;
  testDriveVehicleList: TestDriveVehicleOption[];
  testDriveVehicleValue: SelectionValue<TestDriveVehicleOption> | null;
  /** Kilometres */
  distance: string;
  /** Minutes */
  duration: string;
};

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
  modelList?: OptionItem[];
  // Of the only test drive, where the market doesn't list several
  distance: string;
  duration: string;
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
  distance: '',
  duration: '',
  drivingLicenseNumber: '',
  drivingLicenseExpiryDate: null,
  quotationDetails: null,
  isQuotationToBeSent: false,
  showQuotation: false,
});

const createTestDrivePreference = (): TestDrivePreference => ({
  id: String(Date.now()),
  modelValue: null,
  variantList: [],
  variantValue: null,
  testDriveVehicleList: [],
  testDriveVehicleValue: null,
  distance: '',
  duration: '',
});

export const followupInformationReducer = fieldReducer<FollowupInformationType>()({
  TEST_DRIVE_CHECKBOX(next, isDone: boolean) {
    next.testDriveCheckbox = isDone;
    next.testDrivePreferenceList = isDone ? [createTestDrivePreference()] : [];
    if (!isDone) Object.assign(next, { distance: '', duration: '' });
  },
  ADD_MORE_PREFERENCE(next) {
    next.testDrivePreferenceList = [...next.testDrivePreferenceList, createTestDrivePreference()];
  },
  REMOVE_PREFERENCE(next, row: number) {
    next.testDrivePreferenceList = next.testDrivePreferenceList.filter((_, index) => index !== row);
  },
  UPDATE_PREFERENCE(next, { index: row, fields }: { index: number; fields: Partial<TestDrivePreference> }) {
    next.testDrivePreferenceList = next.testDrivePreferenceList.map((each, index) =>
      index === row ? { ...each, ...fields } : each,
    );
  },
  PRE_DEFINE_DATA(next, value: Partial<FollowupInformationType>) {
    Object.assign(next, value);
  },
});
