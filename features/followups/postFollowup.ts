import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { refuseOtherStatus } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { postAddNewFollowup } from '@/services/zep/followups';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';

/** A follow-up as its form creates it. The key that identifies the request is added when it is sent. */
export type Followup = Omit<FollowupPayload, 'idempotency_key'>;

type Statuses = readonly (string | undefined)[];

async function fetchLead(id: string) {
  const result = await fetchEnquiryDetails(id);
  if (result.error) return result;
  const lead = result.data?.data;
  return lead
    ? ({ error: false, data: lead } as const)
    : ({ error: true, message: t('enquiryDetails.error.notFound') } as const);
}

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
    const present = await fetchLead(id);
    if (present.error && decidedFrom) return present;
    // An ordinary follow-up is sent even if the lead can't be loaded, so hide the error message about the lead.
    if (present.error) toast.leaveToPage(present.message);
    const lead = present.error ? undefined : present.data;
    const isUndecided = !lead?.status || from.includes(lead.status);
    const isOwnStatus = unanswered.read().some(attempt => attempt.status === lead?.status);
    if (lead && !isUndecided && !isOwnStatus) return refuseOtherStatus(lead);

    // Compare follow-ups without the picture of the route, otherwise a repeated follow-up could seem to be a new one:
    // the picture is loaded automatically and may have been missing in the first attempt.
    const content = { ...followup, test_drive_root_image: undefined };
    const isRepeated = unanswered.isRepeated(content);
    const send = () =>
      unanswered.send(content, key => postAddNewFollowup({ idempotency_key: key, ...followup }));
    const result = await send();
    if (result.error || !isRepeated || !isUndecided || from.includes(status)) return result;
    // The service ignores a repeated request if the first attempt has worked. If the lead is still undecided after
    // that, somebody has reopened it since the first attempt. Then send the decision again as a new request.
    const after = await fetchLead(id);
    return !after.error && from.includes(after.data.status) ? send() : result;
  }

  return async (followup: Followup, decidedFrom?: Statuses) => {
    const result = await post(followup, decidedFrom);
    if (result.error) toast.error(result.message);
    else void getFollowupDueCountForDisabling();
    return result;
  };
}
