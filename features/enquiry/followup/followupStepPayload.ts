import { formatDateTimeTimezone, getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { driveDone } from '@/features/followups/testDrive/drivePayload';
import { type FollowupInformationType } from './followupStepState';

/** Returns the fields about the current conversation with the customer and the next follow-up. */
export const generateFollowupInformationPayload = (
  followup: FollowupInformationType,
): Partial<CreateEnquiryPayload> => ({
  // A draft may not have a purchase date yet.
  ...(followup.likelyPurchaseDate && {
    likely_purchase_date: formatDateTimeTimezone(followup.likelyPurchaseDate),
  }),
  status: idOf(followup.leadStatusValue),
  current_followup_mode_id: idOf(followup.currentFollowupModeValue),
  current_followup_mode: textOf(followup.currentFollowupModeValue),
  current_followup_stage_id: idOf(followup.currentFollowupStageValue),
  current_followup_stage: textOf(followup.currentFollowupStageValue),
  next_followup_mode_id: idOf(followup.nextFollowupModeValue),
  next_followup_mode: textOf(followup.nextFollowupModeValue),
  next_followup_stage_id: idOf(followup.nextFollowupStageValue),
  next_followup_stage: textOf(followup.nextFollowupStageValue),
  comments: followup.comment,
  email_reminder_date: wallClockText(followup.nextFollowUpDateAndTime ?? undefined),
  userTimezone: getDeviceTimeZone(),
  modelList: followup.testDrivePreferenceList.map(driveDone),
  ...(!isOn('MULTIPLE_TEST_DRIVE_FOLLOWUP') && firstDrive(followup)),
  ...(isOn('FOLLOWUP_DRIVING_LICENSE_NUMBER') && {
    driving_license_number: followup.drivingLicenseNumber,
  }),
  ...(isOn('FOLLOWUP_DRIVING_LICENSE_EXPIRY_DATE') &&
    followup.drivingLicenseExpiryDate && {
      driving_license_expiry_date: formatDateTimeTimezone(followup.drivingLicenseExpiryDate),
    }),
});

/**
 * Returns the distance and duration of the first completed test drive, or 0 if there was none. The enquiry has separate
 * fields for them, besides its list of all test drives.
 */
export const firstDrive = ({ testDrivePreferenceList: [first] }: FollowupInformationType) => ({
  test_drive_distance: Number(first?.distance ?? 0),
  test_drive_duration: Number(first?.duration ?? 0),
});

/** Returns the fields that keep the quotation in a draft. The quotation is sent only once the enquiry is created. */
export const quotationOf = ({
  quotationDetails,
  isQuotationToBeSent,
}: FollowupInformationType): Partial<CreateEnquiryPayload> =>
  isOn('ENQUIRY_SEND_QUOTATION')
    ? { quotationDetails: quotationDetails ?? undefined, isQuotationToBeSent }
    : {};
