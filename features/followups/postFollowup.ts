import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { mayHaveWorked } from '@/services/serviceResult';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form knows it. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

/** The picture of a route makes itself: one that couldn't be had the first time may be there by now. */
function isSame(before: Followup, now: Followup): boolean {
  const { test_drive_root_image: route } = before;
  return JSON.stringify(before) === JSON.stringify(route ? now : { ...now, test_drive_root_image: route });
}

/**
 * Posts what one form sends. A refusal shows its text. After a success the count of overdue follow-ups, which may lock the
 * app, is asked anew while the screen already goes on. What a success says is its own.
 *
 * After a lost answer the same follow-up goes out under the same key, so that it is recorded once. Any other is a new one.
 */
export function createFollowupPost() {
  let unanswered: { followup: Followup; key: string } | undefined;

  return async (followup: Followup): ReturnType<typeof postAddNewFollowup> => {
    const key = unanswered && isSame(unanswered.followup, followup) ? unanswered.key : uuid();
    const result = await postAddNewFollowup({ idempotency_key: key, ...followup });
    unanswered = mayHaveWorked(result) ? { followup, key } : undefined;
    if (result.error) toast.error(result.message);
    else void getFollowupDueCountForDisabling();
    return result;
  };
}
