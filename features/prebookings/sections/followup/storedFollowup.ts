import { storedSelection } from '@/core/values/selection';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type FollowupInformationType } from './followupState';

/** "…T10:00:00.000Z" is a time on the wall clock, whatever its ending says: it's shown as written. */
const asWritten = (text: string) => text.slice(0, 'YYYY-MM-DDTHH:mm:ss'.length);

/** What was planned when the record was made. */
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
    nextFollowUpDateTime: asWritten(record.email_reminder_date),
    storedReminder: { email_reminder_date: record.email_reminder_date, userTimezone: record.userTimezone },
  }),
  comment: record.comments ?? '',
});
