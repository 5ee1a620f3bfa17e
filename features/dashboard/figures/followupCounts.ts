import { Config } from '@/core/settings/config';
import { isTodayDate } from '@/core/dates/dates';
import { getValueFromGrowthBook, isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { periodOfDay } from '@/features/dashboard/periods';
import { type ServiceResult } from '@/services/serviceResult';
import {
  fetchFollowupDoneCount,
  fetchFollowupDueCount,
  fetchPrebookingFollowupDoneCount,
} from '@/services/zep/followups';
import { type ListPayload } from '@/services/zep/leadRecords';
import { writeOverdueCount } from '@/services/zep/overdueFollowups';
import { loadCount, writeAnswer } from './writeFigures';

/** Nothing after a failure: a count of follow-ups then stays as it was. */
const answered = <Answer>(result: ServiceResult<Answer>) => (result.error ? undefined : result.data);

async function countDue(query: ListPayload) {
  const answer = answered(await fetchFollowupDueCount(query));
  return answer && (answer.followup_due_count ?? 0);
}

async function countDone(fetchDone: typeof fetchFollowupDoneCount, query: ListPayload) {
  const answer = answered(await fetchDone(query));
  return answer && (answer.followup_done_count ?? 0);
}

const openLeads = { status: Config.OPEN_LEAD_STATUS_LIST, qualified: [1] };

/**
 * What is due and done on a day. The stored count of due enquiries drives the lock on overdue follow-ups, so what is
 * due on another day than today goes to `showDueOfOtherDay` instead.
 */
export async function getFollowupDueDoneCounts(day: Date, showDueOfOtherDay: (count: number) => void) {
  const period = periodOfDay(day);
  const prebookings = { ...period, prebooking_followup: 'Y' };
  const showsEnquiries = isFeatureEnabledGrowthBook('ENQUIRY_FOLLOWUP_DUE_VS_DONE');
  const showsPrebookings = isFeatureEnabledGrowthBook('PRE_BOOKING_FOLLOWUP_DUE_VS_DONE');

  await Promise.all([
    showsEnquiries &&
      writeAnswer(
        'FOLLOWUP_DUE',
        countDue({ ...period, ...openLeads }),
        isTodayDate(day) ? writeOverdueCount : showDueOfOtherDay,
      ),
    showsEnquiries && loadCount('FOLLOWUP_DONE', countDone(fetchFollowupDoneCount, period)),
    showsPrebookings &&
      loadCount(
        'PREBOOKING_FOLLOWUP_DUE',
        countDue({
          ...prebookings,
          ...getValueFromGrowthBook('DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD'),
        }),
      ),
    showsPrebookings &&
      loadCount('PREBOOKING_FOLLOWUP_DONE', countDone(fetchPrebookingFollowupDoneCount, prebookings)),
  ]);
}
