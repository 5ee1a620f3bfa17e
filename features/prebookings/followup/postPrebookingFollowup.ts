import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { contains } from '@/core/values/comparison';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingFollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewPrebookingFollowup } from '@/services/zep/followups';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

/**
 * Returns a function that sends the form's follow-up. If the same follow-up is sent again after a lost response, the
 * function first loads the pre-booking, which contains the details of its latest follow-up. If these are now the sent
 * ones, the first attempt has worked, and nothing is sent. If they were the same from the start, this check is
 * impossible, and the follow-up is sent again.
 */
export function createPrebookingFollowupPost(opened: PrebookingFields) {
  const unanswered = createUnansweredRequests<PrebookingFollowupPayload>();

  return async (followup: PrebookingFollowupPayload): Promise<ServiceResult> => {
    if (unanswered.isRepeated(followup) && !contains(opened, followup)) {
      const present = await fetchPrebookingDetails(followup.id);
      if (present.error) return present;
      if (present.data && contains(present.data, followup)) return { error: false };
    }
    return unanswered.send(followup, () => postAddNewPrebookingFollowup(followup));
  };
}
