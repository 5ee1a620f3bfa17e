import { formatDateTimeTimezone } from '@/core/dates/dates';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { type ServiceResult } from '@/services/serviceResult';
import { fetchFollowupDueCount } from './followups';

/** How many follow-ups are due up to today, by which the lock on overdue follow-ups goes. */
export function writeOverdueCount(enquiryFollowupDue: number) {
  const { dashboardData } = store.getState().dashboardScreen;
  if (dashboardData.isFollowupDueKnown && dashboardData.enquiryFollowupDue === enquiryFollowupDue) return;
  store.dispatch(setDashboardData({ ...dashboardData, enquiryFollowupDue, isFollowupDueKnown: true }));
}

const track = trackAnswers();

/**
 * Asks anew whether overdue follow-ups lock the app, where they may. A count that can't be had stays as it was, and so
 * does one that comes too late.
 */
export async function getFollowupDueCountForDisabling(): Promise<ServiceResult> {
  if (!isOn('ENQUIRY_FOLLOWUP_DUE_DISABLER')) return { error: false };
  const isWanted = track('overdue');
  const result = await fetchFollowupDueCount({
    status: Config.OPEN_LEAD_STATUS_LIST,
    qualified: [1],
    followup_due_data: ['1'],
    toDate: formatDateTimeTimezone(),
  });
  if (result.error) toast.leaveToPage(result.message);
  else if (result.data && isWanted()) writeOverdueCount(result.data.followup_due_count ?? 0);
  return result;
}
