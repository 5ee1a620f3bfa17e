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
 * Creates the function with which a form sends its follow-ups. It shows why one was refused, but leaves the message of
 * a success to the form. After a success, it reloads the count of overdue follow-ups, which may lock the app. The
 * screen doesn't wait for that.
 *
 * Somebody else may have sold or lost the lead while the form was open, so its status is read again before sending. An
 * ordinary follow-up needs an open lead. A follow-up that decides on a lead passes the statuses in which that decision
 * is due.
 */
export function createFollowupPost() {
  const unanswered = createUnansweredRequests<Followup>();

  async function post(followup: Followup, decidedFrom?: Statuses): ReturnType<typeof postAddNewFollowup> {
    const { id, status } = followup;
    const from = decidedFrom ?? Config.OPEN_LEAD_STATUS_LIST;
    const present = await fetchLead(id);
    if (present.error && decidedFrom) return present;
    // An ordinary follow-up is sent even if the lead can't be loaded, so that error isn't shown.
    if (present.error) toast.leaveToPage(present.message);
    const lead = present.error ? undefined : present.data;
    const isUndecided = !lead?.status || from.includes(lead.status);
    const isOwnStatus = unanswered
      .read()
      .some(attempt => attempt.id === id && attempt.status === lead?.status);
    if (lead && !isUndecided && !isOwnStatus) return refuseOtherStatus(lead);

    // Leave the picture of the route out of the comparison. It is made automatically, so one that was missing at first
    // may be available now.
    const content = { ...followup, test_drive_root_image: undefined };
    const isRepeated = unanswered.has(content);
    const send = () =>
      unanswered.send(content, key => postAddNewFollowup({ idempotency_key: key, ...followup }));
    const result = await send();
    if (result.error || !isRepeated || !isUndecided || from.includes(status)) return result;
    // If the first attempt had worked and the lead was reopened since, the repeated request has recorded nothing. Then
    // send this decision as a new one.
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
