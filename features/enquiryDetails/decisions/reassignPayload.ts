import { getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { idOf, textOf } from '@/core/values/selection';
import { type Followup } from '@/features/followups/postFollowup';
import { type OwnerChange } from '@/services/zep/allocation';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type ReAssignEnquiryDataType } from './reassignState';

/**
 * Returns the follow-up that is saved when a manager keeps an enquiry open instead of marking it as lost. It records
 * what was agreed with the customer, but contains no reason for a loss, because the enquiry stays open.
 */
export const generatePayloadForFollowup = (
  data: ReAssignEnquiryDataType,
  { _id: id, enquiry_id }: EnquiryRecord,
): Followup => ({
  id,
  enquiry_id: enquiry_id || undefined,
  status: idOf(data.currentStatusValue) ?? '',
  likely_purchase_date: data.likelyPurchaseDate ?? undefined,
  current_followup_mode: textOf(data.currentFollowupModeValue),
  current_followup_mode_id: idOf(data.currentFollowupModeValue),
  current_followup_stage: textOf(data.currentFollowupStageValue),
  current_followup_stage_id: idOf(data.currentFollowupStageValue),
  comments: data.remarks,
  email_reminder: 1,
  next_followup_mode: textOf(data.nextFollowupModeValue),
  next_followup_mode_id: idOf(data.nextFollowupModeValue),
  next_followup_stage: textOf(data.nextFollowupStageValue),
  next_followup_stage_id: idOf(data.nextFollowupStageValue),
  auto: 0,
  delete_event_data: 1,
  email_reminder_date: wallClockText(data.nextFollowUpDateAndTime ?? undefined),
  userTimezone: getDeviceTimeZone(),
});

export const generatePayloadForOwnerReassignment = (
  { memberValue }: ReAssignEnquiryDataType,
  { _id: id }: EnquiryRecord,
): OwnerChange & { id: string } => ({
  id,
  owner_id: idOf(memberValue) ?? '',
  owner_name: textOf(memberValue) ?? '',
});
