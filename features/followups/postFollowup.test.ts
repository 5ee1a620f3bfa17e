import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { day, moment } from '@/backend/records/days';
import { statuses } from '@/backend/records/leadStatuses';
import { store } from '@/core/store/store';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';
import { postFollowup } from './postFollowup';

const overdue = () => store.getState().dashboardScreen.dashboardData.enquiryFollowupDue;

test('the follow-up that was overdue ends the lock; a refused one says why and changes nothing', async () => {
  const { records } = await signInApp('intan.kusumaningrum', { ENQUIRY_FOLLOWUP_DUE_DISABLER: true });
  await getFollowupDueCountForDisabling();
  expect(overdue()).toBe(1);

  const due = records.leads.find(
    lead => lead.owner_id.endsWith('-1006') && lead.email_reminder_date[0]?.startsWith(day()),
  );
  const followup = { id: due?._id ?? '', status: statuses.warm.id, email_reminder: 1 } as const;
  await postFollowup({ ...followup, email_reminder_date: 'Invalid Date.000Z' });
  expect(toasts.splice(0)).toEqual([expect.stringContaining('email_reminder_date')]);
  expect(overdue()).toBe(1);

  const result = await postFollowup({ ...followup, email_reminder_date: moment(1, '10:00') });
  expect(result).toMatchObject({ error: false, message: 'Follow-up saved' });
  await until(() => overdue() === 0);
  expect(toasts).toEqual([]);
});
