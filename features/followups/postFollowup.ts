import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { without } from '@/core/values/without';
import { mayHaveWorked } from '@/services/serviceResult';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form knows it. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

const files = ['digital_signature', 'id_proof_1_url', 'id_proof_2_url', 'test_drive_root_image'] as const;

/** A file that couldn't be had the first time may be there by now: nobody has entered anything else. */
function isSame(before: Followup, now: Followup): boolean {
  const lacking: string[] = files.filter(file => !before[file]);
  const entered = (followup: Followup) => JSON.stringify(without(followup, name => lacking.includes(name)));
  return entered(before) === entered(now);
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
