import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { changeEnquiry, readEnquiry } from '@/features/leads/changeEnquiry';
import { refuseOtherStatus } from '@/features/leads/overtaken';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form creates it. The key that identifies the request is added when it is sent. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

type Statuses = readonly (string | undefined)[];

/**
 * Creates the function with which a form sends its follow-ups. If a follow-up is refused, the function shows the error.
 * If it is saved, the function leaves the success message to the form, and reloads the number of overdue follow-ups in
 * the background, because that number decides whether the app is locked.
 *
 * Somebody else may have sold or lost the lead while the form was open, so the lead's current status is checked before
 * sending. An ordinary follow-up needs an open lead. For a follow-up that decides on a lead, such as the approval of
 * its loss, `decidedFrom` lists the statuses in which the decision is possible.
 */
export function createFollowupPost() {
  /** The unanswered follow-ups of each lead */
  const unansweredOf = new Map<string, ReturnType<typeof createUnansweredRequests<Followup>>>();

  async function post(followup: Followup, decidedFrom?: Statuses): ReturnType<typeof postAddNewFollowup> {
    const { id, status } = followup;
    const unanswered = unansweredOf.get(id) ?? createUnansweredRequests<Followup>();
    unansweredOf.set(id, unanswered);
    const from = decidedFrom ?? Config.OPEN_LEAD_STATUS_LIST;
    const isUndecided = (lead: EnquiryRecord) => !lead.status || from.includes(lead.status);
    const isOwnStatus = (lead: EnquiryRecord) =>
      unanswered.read().some(attempt => attempt.status === lead.status);

    // Compare follow-ups without the picture of the route, otherwise a repeated follow-up could seem to be a new one:
    // the picture is loaded automatically and may have been missing in the first attempt.
    const content = { ...followup, test_drive_root_image: undefined };
    const send = () =>
      unanswered.send(content, key => postAddNewFollowup({ idempotency_key: key, ...followup }));

    return changeEnquiry(id, {
      rule: lead => (isUndecided(lead) || isOwnStatus(lead) ? undefined : refuseOtherStatus(lead)),
      isSentUnread: !decidedFrom,
      async write(lead) {
        const isRepeated = unanswered.isRepeated(content);
        const result = await send();
        if (result.error || !isRepeated || !isUndecided(lead) || from.includes(status)) return result;
        // The service ignores a repeated request if the first attempt has worked. If the lead is still undecided after
        // that, somebody has reopened it since the first attempt. Then send the decision again as a new request.
        const after = await readEnquiry(id);
        return !after.error && from.includes(after.data.status) ? send() : result;
      },
    });
  }

  return async (followup: Followup, decidedFrom?: Statuses) => {
    const result = await post(followup, decidedFrom);
    if (result.error) toast.error(result.message);
    else void getFollowupDueCountForDisabling();
    return result;
  };
}
