import { isTodayDate } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { periodOfDay } from '@/features/dashboard/periods';
import {
  fetchFollowupDoneCount,
  fetchFollowupDueCount,
  fetchPrebookingFollowupDoneCount,
} from '@/services/zep/followups';
import { writeOverdueCount } from '@/services/zep/overdueFollowups';
import { homeFigures, writeCount } from './homeFigures';

/**
 * The counts of follow-ups on the day that the user has chosen. When the day changes, they are stale until they have
 * been reloaded.
 */
export const followupsOfDay = [
  'DUE_ON_DAY',
  'FOLLOWUP_DONE',
  'PREBOOKING_FOLLOWUP_DUE',
  'PREBOOKING_FOLLOWUP_DONE',
] as const;

const loadDue = (
  figure: 'DUE_ON_DAY' | 'PREBOOKING_FOLLOWUP_DUE',
  request: ReturnType<typeof fetchFollowupDueCount>,
  write: (count: number) => void,
) => homeFigures.load(figure, request, answer => write(answer?.followup_due_count ?? 0));

const loadDone = (
  type: 'FOLLOWUP_DONE' | 'PREBOOKING_FOLLOWUP_DONE',
  request: ReturnType<typeof fetchFollowupDoneCount>,
) => homeFigures.load(type, request, answer => writeCount({ type, value: answer?.followup_done_count ?? 0 }));

/**
 * Loads how many follow-ups are due and done on a day. Today's count of due enquiries goes to the store, where it
 * decides whether the app is locked. The count of any other day is passed to `showDueOfOtherDay`.
 */
export async function getFollowupDueDoneCounts(day: Date, showDueOfOtherDay: (count: number) => void) {
  const period = periodOfDay(day);
  const prebookings = { ...period, prebooking_followup: 'Y' };
  const showsEnquiries = isOn('ENQUIRY_FOLLOWUP_DUE_VS_DONE');
  const showsPrebookings = isOn('PRE_BOOKING_FOLLOWUP_DUE_VS_DONE');

  await Promise.all([
    showsEnquiries &&
      loadDue(
        'DUE_ON_DAY',
        fetchFollowupDueCount({ ...period, status: Config.OPEN_LEAD_STATUS_LIST, qualified: [1] }),
        isTodayDate(day) ? writeOverdueCount : showDueOfOtherDay,
      ),
    showsEnquiries && loadDone('FOLLOWUP_DONE', fetchFollowupDoneCount(period)),
    showsPrebookings &&
      loadDue(
        'PREBOOKING_FOLLOWUP_DUE',
        fetchFollowupDueCount({
          ...prebookings,
          ...getValueFromGrowthBook('DASHBOARD_PREBOOKING_FOLLOWUP_DUE_STATUS_PAYLOAD'),
        }),
        value => writeCount({ type: 'PREBOOKING_FOLLOWUP_DUE', value }),
      ),
    showsPrebookings && loadDone('PREBOOKING_FOLLOWUP_DONE', fetchPrebookingFollowupDoneCount(prebookings)),
  ]);
}
