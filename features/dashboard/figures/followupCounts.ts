import { Config } from '@/core/settings/config';
import { formatDateTimeTimezone, isTodayDate } from '@/core/dates/dates';
import { getValueFromGrowthBook, isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { whileBusy } from '@/core/screen/whileBusy';
import { periodOfDay } from '@/features/dashboard/periods';
import { type ServiceResult } from '@/services/serviceResult';
import {
  fetchFollowupDoneCount,
  fetchFollowupDueCount,
  fetchPrebookingFollowupDoneCount,
} from '@/services/zep/followups';
import { type ListPayload } from '@/services/zep/leadRecords';
import { loadCount, writeAnswer, writeCount } from './writeFigures';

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

const writeDueUpToToday = (value: number) => writeCount({ type: 'FOLLOWUP_DUE', value });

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
        isTodayDate(day) ? writeDueUpToToday : showDueOfOtherDay,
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

/** What the lock on overdue follow-ups goes by. The app waits for it: it decides what can be tapped. */
export function getFollowupDueCountForDisabling() {
  const overdue = { ...openLeads, followup_due_data: ['1'], toDate: formatDateTimeTimezone() };
  return whileBusy(() => writeAnswer('LOCK', countDue(overdue), writeDueUpToToday));
}
