import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form knows it. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

/**
 * Posts an enquiry's follow-up under a key of its own. A refusal shows its text. After a success the count of overdue
 * follow-ups, which may lock the app, is asked anew while the screen already goes on. What a success says is its own.
 */
export async function postFollowup(followup: Followup): ReturnType<typeof postAddNewFollowup> {
  const result = await postAddNewFollowup({ idempotency_key: uuid(), ...followup });
  if (result.error) toast.error(result.message);
  else void getFollowupDueCountForDisabling();
  return result;
}
