import { toast } from '@/core/screen/toast';
import { uuid } from '@/core/values/uuid';
import { refuseOtherStatus } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { mayHaveWorked } from '@/services/serviceResult';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form knows it. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

/** The picture of a route makes itself: one that couldn't be had the first time may be there by now. */
function isSame(before: Followup, now: Followup): boolean {
  const { test_drive_root_image: route } = before;
  return JSON.stringify(before) === JSON.stringify(route ? now : { ...now, test_drive_root_image: route });
}

type Statuses = readonly (string | undefined)[];

/** In which of these statuses the lead is by now, or why there is nothing to decide any more */
async function fetchStatusAmong(statuses: Statuses, leadId: string) {
  const present = await fetchEnquiryDetails(leadId);
  if (present.error) return present;
  const lead = present.data?.data;
  if (!lead) return { error: true, message: t('enquiryDetails.error.notFound') } as const;
  return statuses.includes(lead.status)
    ? ({ error: false, data: lead.status } as const)
    : refuseOtherStatus(lead);
}

/**
 * Posts what one form sends. A refusal shows its text. After a success the count of overdue follow-ups, which may lock the
 * app, is asked anew while the screen already goes on. What a success says is its own.
 *
 * After a lost answer the same follow-up goes out under the same key, so that it is recorded once. Any other is a new one.
 *
 * One that decides on a lead names the statuses in which that is to be decided: somebody else may have done so. An attempt
 * without an answer may have, too.
 */
export function createFollowupPost() {
  let unanswered: { followup: Followup; key: string } | undefined;

  return async (followup: Followup, decidedFrom?: Statuses): ReturnType<typeof postAddNewFollowup> => {
    const earlier = unanswered?.followup.id === followup.id ? unanswered : undefined;
    const tried = earlier ? [earlier.followup.status] : [];
    const present = decidedFrom && (await fetchStatusAmong([...decidedFrom, ...tried], followup.id));
    if (present?.error) {
      toast.error(present.message);
      return present;
    }
    // The attempt before has failed, or the customer has come back since: either way, this is another decision.
    const isUndecided = decidedFrom?.includes(present?.data);
    const key = earlier && !isUndecided && isSame(earlier.followup, followup) ? earlier.key : uuid();
    const result = await postAddNewFollowup({ idempotency_key: key, ...followup });
    unanswered = mayHaveWorked(result) ? { followup, key } : undefined;
    if (result.error) toast.error(result.message);
    else void getFollowupDueCountForDisabling();
    return result;
  };
}
