import { getReminderTime } from '@/core/dates/dates';
import { storedSelection } from '@/core/values/selection';
import { type FollowupInformationType } from '@/features/prebookings/sections/nextContact/nextContactState';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/** Returns the next follow-up that is planned in a record. Every saved follow-up replaces this plan. */
export const prefillFollowupInformationFromPrebookingDetails = (
  record: PrebookingFields,
  lists: Pick<FollowupInformationType, 'nextFollowUpModeList' | 'nextFollowUpStageList'>,
): Partial<FollowupInformationType> => ({
  tentativeDeliveryDate: record.tentative_delivery_date || null,
  nextFollowUpModeValue: storedSelection(
    lists.nextFollowUpModeList,
    record.next_followup_mode_id,
    record.next_followup_mode,
  ),
  nextFollowUpStageValue: storedSelection(
    lists.nextFollowUpStageList,
    record.next_followup_stage_id,
    record.next_followup_stage,
  ),
  ...(record.email_reminder_date && {
    nextFollowUpDateTime: getReminderTime(record.email_reminder_date),
    storedReminder: { email_reminder_date: record.email_reminder_date, userTimezone: record.userTimezone },
  }),
  comment: record.comments ?? '',
});
