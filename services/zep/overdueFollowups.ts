import { formatDateTimeTimezone } from '@/core/dates/dates';
import { trackAnswers } from '@/core/screen/lateAnswers';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { type ServiceResult } from '@/services/serviceResult';
import { fetchFollowupDueCount } from './followups';

/** Stores how many follow-ups are due today or earlier. This number decides whether overdue follow-ups lock the app. */
export function writeOverdueCount(enquiryFollowupDue: number) {
  const { dashboardData } = store.getState().dashboardScreen;
  if (dashboardData.isFollowupDueKnown && dashboardData.enquiryFollowupDue === enquiryFollowupDue) return;
  store.dispatch(setDashboardData({ ...dashboardData, enquiryFollowupDue, isFollowupDueKnown: true }));
}

const track = trackAnswers();

/**
 * Loads the number of overdue follow-ups again, if they can lock the app. If the request fails, or if its response is
 * already outdated (see `trackAnswers`), the old number stays.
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
