import { getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { type DrivenVehicle } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { getValueFromSelectedList, idOf, type SelectionValue } from '@/core/values/selection';
import { type TestDrivePreference } from '@/features/followups/testDrive/drivesDone';
import {
  plannedVehicle,
  registeredName,
  type TestDriveVehicle,
} from '@/features/followups/testDrive/testDriveVehicle';
import { type FollowupPayload, noNextFollowup } from '@/services/zep/followupPayloads';
import {
  currentStage,
  dayOf,
  hasSeparateNextDrive,
  isBankForStatus,
  isDelayedPurchase,
  isRemarkedLoss,
  isRequestToLost,
  isTestDrivePlanned,
  nextStage,
} from './followupRules';
import { type AddFollowupData } from './followupState';

type Followup = Omit<FollowupPayload, 'idempotency_key'>;

const nameOf = (value: SelectionValue | null) => getValueFromSelectedList(value, 'value');

/** What every follow-up says of the contact, of the next one and of the lead. */
export const contactFields = (data: AddFollowupData) =>
  ({
    status: idOf(data.currentStatusValue) ?? '',
    likely_purchase_date: dayOf(data.likelyPurchaseDate),
    current_followup_mode: nameOf(data.currentFollowupModeValue),
    current_followup_mode_id: idOf(data.currentFollowupModeValue),
    current_followup_stage: nameOf(currentStage(data)),
    current_followup_stage_id: idOf(currentStage(data)),
    comments: data.remarks,
    email_reminder: 1,
    next_followup_mode: nameOf(data.nextFollowupModeValue),
    next_followup_mode_id: idOf(data.nextFollowupModeValue),
    next_followup_stage: nameOf(nextStage(data)),
    next_followup_stage_id: idOf(nextStage(data)),
    auto: 0,
    delete_event_data: 1,
    email_reminder_date: wallClockText(data.nextFollowUpDateAndTime ?? undefined),
    userTimezone: getDeviceTimeZone(),
  }) satisfies Partial<Followup>;

export const hasTestDrive = (data: AddFollowupData) => data.TestDriveCheckbox || isTestDrivePlanned(data);

/** The follow-up as the service takes it. Fields without a value are left out on the way. */
export const generatePayloadForFollowup = (
  data: AddFollowupData,
  lead: { id: string; enquiry_id?: string },
  digitalSignature: string | null,
): Followup => ({
  ...lead,
  ...contactFields(data),
  ...(isFeatureEnabledGrowthBook('CUSTOMER_DIDNT_RECEIVE_CALL') && {
    customer_didnt_receive_call: data.customerDidntReceiveCall ? 1 : 0,
  }),
  ...(isDelayedPurchase(data) && { delayed_purchased_date: dayOf(data.requestToLostWithDelayedDate) }),
  ...(isRemarkedLoss(data) && { lost_remarks: data.requestToLostReason }),
  ...(hasTestDrive(data) && { ...testDriveFields(data), digital_signature: digitalSignature }),
  ...(isBankForStatus(data) && {
    financier_name: nameOf(data.bankValue),
    financier_id: idOf(data.bankValue),
  }),
  ...(data.TestDriveCheckbox && drivingLicense(data)),
  ...(isRequestToLost(data) && requestToLost(data)),
});

/** The vehicle by its variant, and the outlet's own vehicle where it was chosen. */
function vehicleFields(vehicle: TestDriveVehicle, gap: '' | ' '): DrivenVehicle {
  const { modelValue, testDriveVehicleValue, variantValue } = vehicle;
  const fields = {
    model_code: idOf(modelValue),
    model: nameOf(modelValue),
    variant: nameOf(variantValue),
    variant_code: idOf(variantValue),
  };
  if (!isFeatureEnabledGrowthBook('TEST_DRIVE_VEHICLE')) return fields;
  const own = getValueFromSelectedList(testDriveVehicleValue, 'item');
  if (own) {
    const { vehicleId, modelName } = own;
    return {
      ...fields,
      test_drive_model_id: vehicleId,
      test_drive_model_name: modelName,
      variant: registeredName(own, gap),
    };
  }
  return {
    ...fields,
    test_drive_model_name: nameOf(modelValue),
    variant: nameOf(testDriveVehicleValue),
    variant_code: idOf(testDriveVehicleValue),
  };
}

const measuresOf = ({ distance, duration }: { distance: string; duration: string }) => ({
  test_drive_distance: Number(distance),
  test_drive_duration: Number(duration),
});

const driveDone = (drive: TestDrivePreference): DrivenVehicle => ({
  ...vehicleFields(drive, ''),
  ...measuresOf(drive),
});

/** Several drives travel in their list alone. */
function testDriveFields(data: AddFollowupData): Partial<Followup> {
  const { test_drive_model_id, ...vehicle } = vehicleFields(data, ' ');
  const isListed = isFeatureEnabledGrowthBook('MULTIPLE_TEST_DRIVE_FOLLOWUP');
  return {
    test_drive_model_id,
    ...(!isListed && { ...vehicle, ...measuresOf(data) }),
    ...(hasSeparateNextDrive() && nextDriveFields(data)),
    modelList: data.testDrivePreferenceList.map(driveDone),
  };
}

/** The code of an own vehicle's variant is its name, as the service has always got it. */
function nextDriveFields(data: AddFollowupData): Partial<Followup> {
  const next = vehicleFields(plannedVehicle(data), ' ');
  const isOwn = !!next.test_drive_model_id;
  return {
    model_code_2: next.model_code,
    model_2: next.model,
    variant_2: isOwn ? nameOf(data.nextFollowupVariantValue) : next.variant,
    variant_code_2: isOwn ? next.variant : next.variant_code,
    test_drive_model_id_2: next.test_drive_model_id,
    test_drive_model_name_2: next.test_drive_model_name,
  };
}

const drivingLicense = ({ drivingLicenseNumber, drivingLicenseExpiryDate }: AddFollowupData) => ({
  ...(!!drivingLicenseNumber.trim() && { driving_license_number: drivingLicenseNumber }),
  test_drive_date: dayOf(),
  ...(drivingLicenseExpiryDate && { driving_license_expiry_date: dayOf(drivingLicenseExpiryDate) }),
});

/** Instead of a plan, the reason. Some markets grant the request at once. */
const requestToLost = ({ requestToLostReasonValue }: AddFollowupData): Partial<Followup> => ({
  ...noNextFollowup,
  email_reminder: 0,
  status_reason: nameOf(requestToLostReasonValue),
  status_reason_id: idOf(requestToLostReasonValue),
  likely_purchase_date: undefined,
  email_reminder_date: undefined,
  userTimezone: undefined,
  model_code: undefined,
  model: undefined,
  variant: undefined,
  variant_code: undefined,
  test_drive_model_id: undefined,
  test_drive_model_name: undefined,
  ...(isFeatureEnabledGrowthBook('SKIP_REQUEST_TO_LOST') && { status: Config.LOST_ID, auto: 1 }),
});
