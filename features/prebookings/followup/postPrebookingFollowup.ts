import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingFollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewPrebookingFollowup } from '@/services/zep/followups';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

/**
 * Returns a function that sends the form's follow-up. If the same follow-up is sent again after a lost response, the
 * function first loads the pre-booking. If the pre-booking already contains the date that the form plans for the next
 * follow-up, the first attempt has worked, and nothing is sent. If the pre-booking had the same date from the start,
 * this check is impossible, and the follow-up is sent again.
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
