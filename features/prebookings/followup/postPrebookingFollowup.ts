import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingFollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewPrebookingFollowup } from '@/services/zep/followups';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

/**
 * Posts what one form sends. After a lost answer the pre-booking tells whether the same follow-up is recorded: it then has
 * the next contact that was planned. Where it had that before, nothing tells, and the follow-up goes out again.
 */
export function createPrebookingFollowupPost(opened: PrebookingFields) {
  const unanswered = createUnansweredRequests<PrebookingFollowupPayload>();

  return async (followup: PrebookingFollowupPayload): Promise<ServiceResult> => {
    const { email_reminder_date: planned } = followup;
    if (unanswered.has(followup) && planned && planned !== opened.email_reminder_date) {
      const present = await fetchPrebookingDetails(followup.id);
      if (present.error) return present;
      if (present.data?.email_reminder_date === planned) return { error: false };
    }
    return unanswered.send(followup, () => postAddNewPrebookingFollowup(followup));
  };
}
