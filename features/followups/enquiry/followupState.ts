import { type DateValue } from '@/core/dates/dates';
import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type ContactChoices, noContactChoices } from '@/features/followups/contactChoices';
import {
  createTestDrivePreference,
  drivesDoneEffects,
  type TestDrivePreference,
} from '@/features/followups/testDrive/drivesDone';
import {
  noPlannedVehicle,
  noTestDriveVehicle,
  type PlannedVehicle,
  type TestDriveVehicle,
} from '@/features/followups/testDrive/testDriveVehicle';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

type Contact = ContactChoices & {
  customerDidntReceiveCall: boolean;
  remarks: string;
  nextFollowUpDateAndTime: DateValue | null;
};

type LeadStatus = {
  likelyPurchaseDate: DateValue | null;
  /** Contains only the status that follows from the purchase date */
  currentStatusList: OptionItem[] | undefined;
  /** The statuses that can be chosen for any purchase date */
  leadStatusList: OptionItem[] | undefined;
  currentStatusValue: SelectionValue | null;
  bankList: OptionItem[] | undefined;
  bankValue: SelectionValue | null;
  requestToLostReasonList: OptionItem[] | undefined;
  requestToLostReasonValue: SelectionValue | null;
  /**
   * Details that some reasons for losing the lead require: a remark, or the day on which the customer may buy after
   * all.
   */
  requestToLostReason: string;
  requestToLostWithDelayedDate: DateValue | null;
};

/**
 * The finished test drives and the planned one. The fields of `TestDriveVehicle` contain the vehicle of the first
 * finished test drive. In markets without separate fields for the planned test drive, the same fields can contain the
 * vehicle of the planned test drive instead.
 */
type TestDrives = TestDriveVehicle &
  PlannedVehicle & {
    modelList: OptionItem[] | undefined;
    TestDriveCheckbox: boolean;
    testDriveToBeDone: boolean;
    testDrivePreferenceList: TestDrivePreference[];
    distance: string;
    duration: string;
    drivingLicenseNumber: string;
    drivingLicenseExpiryDate: DateValue | null;
    /** The customer's signature: a data URL, or where the signature is stored */
    digitalSignatureURL: string;
  };

/** A follow-up: what was done with a customer, and what is planned next. A list is undefined while it is loading. */
export type AddFollowupData = Contact &
  LeadStatus &
  TestDrives & {
    /** The lead. Null until it is loaded, and for an enquiry that is being created */
    enquiryDetails: EnquiryRecord | null;
    /** Whether the form is ready: the lead's data has been filled into the fields, or couldn't be loaded */
    isFilledIn: boolean;
  };

const noDrive = { ...noTestDriveVehicle, distance: '', duration: '' };

export const createInitialAddFollowupData = (): AddFollowupData => ({
  ...noDrive,
  ...noPlannedVehicle,
  ...noContactChoices,
  enquiryDetails: null,
  isFilledIn: false,
  customerDidntReceiveCall: false,
  remarks: '',
  nextFollowUpDateAndTime: null,
  likelyPurchaseDate: null,
  currentStatusList: [],
  leadStatusList: undefined,
  currentStatusValue: null,
  bankList: undefined,
  bankValue: null,
  requestToLostReasonList: undefined,
  requestToLostReasonValue: null,
  requestToLostReason: '',
  requestToLostWithDelayedDate: null,
  modelList: undefined,
  TestDriveCheckbox: false,
  testDriveToBeDone: false,
  testDrivePreferenceList: [],
  drivingLicenseNumber: '',
  drivingLicenseExpiryDate: null,
  digitalSignatureURL: '',
});

export const enquiryAddFollowupDataReducer = fieldReducer<
  AddFollowupData,
  'nextFollowUpDateAndTime' | 'requestToLostWithDelayedDate' | 'digitalSignatureURL'
>()({
  ...drivesDoneEffects,
  NEXT_FOLLOWUP_DATE_AND_TIME(next, moment: DateValue | null) {
    next.nextFollowUpDateAndTime = moment;
  },
  REQUEST_TO_LOST_DELAYED_DATE(next, day: DateValue | null) {
    next.requestToLostWithDelayedDate = day;
  },
  // A new list of models or vehicles clears the chosen vehicle, but not the chosen model.
  MODEL_LIST(next, modelList: AddFollowupData['modelList']) {
    Object.assign(next, noTestDriveVehicle, { modelValue: next.modelValue, modelList });
  },
  TEST_DRIVE_VEHICLE_LIST(next, testDriveVehicleList: AddFollowupData['testDriveVehicleList']) {
    Object.assign(next, { testDriveVehicleList, testDriveVehicleValue: null });
  },
  VARIANT_LIST(next, variantList: AddFollowupData['variantList']) {
    Object.assign(next, { variantList, variantValue: null });
  },
  NEXT_FOLLOWUP_TEST_DRIVE_VEHICLE_LIST(next, vehicles: AddFollowupData['testDriveVehicleList']) {
    next.nextFollowupTestDriveVehicleList = vehicles;
    next.nextFollowupTestDriveVehicleValue = null;
  },
  NEXT_FOLLOWUP_VARIANT_LIST(next, variants: AddFollowupData['variantList']) {
    next.nextFollowupVariantList = variants;
    next.nextFollowupVariantValue = null;
  },
  TEST_DRIVE_CHECKBOX(next, isDone: boolean) {
    Object.assign(next, noDrive, { TestDriveCheckbox: isDone });
    next.testDrivePreferenceList = isDone ? [createTestDrivePreference()] : [];
  },
  UPDATE_PREFERENCE(next, update: Parameters<typeof drivesDoneEffects.UPDATE_PREFERENCE>[1]) {
    drivesDoneEffects.UPDATE_PREFERENCE(next, update);
    if (update.index === 0) Object.assign(next, update.fields);
  },
  DIGITAL_SIGNATURE_URL(next, signature: string) {
    next.digitalSignatureURL = signature;
  },
});
