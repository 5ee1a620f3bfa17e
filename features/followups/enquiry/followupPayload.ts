import { getDeviceTimeZone, wallClockText, dayOf } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { type Followup } from '@/features/followups/postFollowup';
import { driveDone, nextDriveFields, drivenVehicleFields } from '@/features/followups/testDrive/drivePayload';
import { noNextFollowup } from '@/services/zep/followupPayloads';
import {
  currentStage,
  hasSeparateNextDrive,
  isBankForStage,
  isBankForStatus,
  isDelayedPurchase,
  isRemarkedLoss,
  isRequestToLost,
  isTestDrivePlanned,
  nextStage,
} from './followupRules';
import { type AddFollowupData } from './followupState';

/** Returns the fields that every follow-up has: about the current follow-up, the next one and the lead. */
export const contactFields = (data: AddFollowupData) =>
  ({
    status: idOf(data.currentStatusValue) ?? '',
    likely_purchase_date: dayOf(data.likelyPurchaseDate),
    current_followup_mode: textOf(data.currentFollowupModeValue),
    current_followup_mode_id: idOf(data.currentFollowupModeValue),
    current_followup_stage: textOf(currentStage(data)),
    current_followup_stage_id: idOf(currentStage(data)),
    comments: data.remarks,
    email_reminder: 1,
    next_followup_mode: textOf(data.nextFollowupModeValue),
    next_followup_mode_id: idOf(data.nextFollowupModeValue),
    next_followup_stage: textOf(nextStage(data)),
    next_followup_stage_id: idOf(nextStage(data)),
    auto: 0,
    delete_event_data: 1,
    email_reminder_date: wallClockText(data.nextFollowUpDateAndTime ?? undefined),
    userTimezone: getDeviceTimeZone(),
  }) satisfies Partial<Followup>;

/** A follow-up that asks to mark the lead as lost has no next test drive, because its form doesn't show one. */
const hasNextDrive = (data: AddFollowupData) => isTestDrivePlanned(data) && !isRequestToLost(data);

export const hasTestDrive = (data: AddFollowupData) => data.TestDriveCheckbox || hasNextDrive(data);

/** Returns the follow-up as the service expects it. Fields without a value are left out when it is sent. */
export const generatePayloadForFollowup = (
  data: AddFollowupData,
  lead: { id: string; enquiry_id?: string },
  digitalSignature: string | null,
): Followup => ({
  ...lead,
  ...contactFields(data),
  ...(isOn('CUSTOMER_DIDNT_RECEIVE_CALL') && {
    customer_didnt_receive_call: data.customerDidntReceiveCall ? 1 : 0,
  }),
  ...(isDelayedPurchase(data) && { delayed_purchased_date: dayOf(data.requestToLostWithDelayedDate) }),
  ...(isRemarkedLoss(data) && { lost_remarks: data.requestToLostReason }),
  ...(hasTestDrive(data) && { ...testDriveFields(data), digital_signature: digitalSignature }),
  ...((isBankForStatus(data) || isBankForStage(data)) && {
    financier_name: textOf(data.bankValue),
    financier_id: idOf(data.bankValue),
  }),
  ...(data.TestDriveCheckbox && {
    test_drive_date: dayOf(),
    ...(data.drivingLicenseExpiryDate && {
      driving_license_expiry_date: dayOf(data.drivingLicenseExpiryDate),
    }),
  }),
  ...(isRequestToLost(data) && requestToLost(data)),
});

/**
 * Returns the fields about test drives. If the market allows several test drives at a follow-up, the details of the
 * finished ones are only in `modelList`. A planned test drive isn't in this list, so its vehicle is always sent.
 */
function testDriveFields(data: AddFollowupData): Partial<Followup> {
  const { test_drive_model_id, ...vehicle } = drivenVehicleFields(data, ' ');
  const isPlannedVehicle = !data.TestDriveCheckbox && !hasSeparateNextDrive();
  const isListed = isOn('MULTIPLE_TEST_DRIVE_FOLLOWUP') && !isPlannedVehicle;
  return {
    test_drive_model_id,
    ...(!isListed && {
      ...vehicle,
      test_drive_distance: Number(data.distance),
      test_drive_duration: Number(data.duration),
    }),
    ...(hasSeparateNextDrive() && hasNextDrive(data) && nextDriveFields(data)),
    modelList: data.testDrivePreferenceList.map(driveDone),
    ...(!!data.drivingLicenseNumber.trim() && { driving_license_number: data.drivingLicenseNumber }),
  };
}

/**
 * Returns the fields of a request to mark the lead as lost. It has a reason instead of a next follow-up. In some
 * markets nobody has to approve the request, so the lead is lost at once.
 */
const requestToLost = ({ requestToLostReasonValue }: AddFollowupData): Partial<Followup> => ({
  ...noNextFollowup,
  email_reminder: 0,
  status_reason: textOf(requestToLostReasonValue),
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
  ...(isOn('SKIP_REQUEST_TO_LOST') && { status: Config.LOST_ID, auto: 1 }),
});
