import { day, moment } from '@/backend/records/days';
import { statuses } from '@/backend/records/leadStatuses';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { store } from '@/core/store/store';
import { getFollowupDueCountForDisabling } from '@/services/zep/overdueFollowups';
import { createFollowupPost, type Followup } from './postFollowup';

const overdue = () => store.getState().dashboardScreen.dashboardData.enquiryFollowupDue;

test('recording the last overdue follow-up unlocks the app', async () => {
  const { records } = await signInApp('intan.kusumaningrum', { ENQUIRY_FOLLOWUP_DUE_DISABLER: true });
  const postFollowup = createFollowupPost();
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

test("sending a follow-up again after a lost response doesn't record it twice", async () => {
  const { records, faults } = await signInApp('sales');
  const [lead] = records.leads;
  const postFollowup = createFollowupPost();
  const before = records.followups.length;
  const drive = { digital_signature: null, id_proof_1_url: null, test_drive_root_image: null };
  const post = (comments: string, files: Partial<Followup> = {}) =>
    postFollowup({ id: lead?._id ?? '', status: statuses.warm.id, comments, ...drive, ...files });
  const recorded = () => records.followups.slice(before).map(({ comments }) => comments);

  faults.add({ path: '/zep-followup/v1/followup/post-followup', status: 500, after: true, times: 2 });
  await post('Calls back');
  await post('Calls back');
  // Repeat the follow-up, now with the picture of the route, which was missing in the first attempt.
  await post('Calls back', { test_drive_root_image: 'https://pictures.example/route.png' });
  expect(recorded()).toEqual(['Calls back']);
  await post('Calls back');
  await post('Wants a quote');
  expect(recorded()).toEqual(['Calls back', 'Calls back', 'Wants a quote']);

  // A repeated follow-up is recorded again if it now contains a signature or an identity document.
  for (const name of ['digital_signature', 'id_proof_1_url'] as const) {
    faults.add({ path: '/zep-followup/v1/followup/post-followup', status: 500, after: true });
    await post('Drove');
    await post('Drove', { [name]: 'https://pictures.example/added.png' });
    expect(records.followups.at(-1)).toMatchObject({ [name]: 'https://pictures.example/added.png' });
  }
});

test('if a lead is reopened after it was marked as lost, it can be marked as lost a second time', async () => {
  const { records, faults } = await signInApp('manager');
  const lead = records.leads.find(({ status }) => status === statuses.lossRequested.id);
  if (!lead) throw new Error('Nobody asked to lose an enquiry');
  const postFollowup = createFollowupPost();
  const lose = () => postFollowup({ id: lead._id, status: statuses.lost.id }, [statuses.lossRequested.id]);
  faults.add({ path: '/zep-followup/v1/followup/post-followup', status: 500, after: true });
  await lose();
  lead.status = statuses.lossRequested.id;
  expect(await lose()).toMatchObject({ error: false });
  expect(lead.status).toBe(statuses.lost.id);
});

test('marking a lead as lost is recorded only once even if the service receives the request twice', async () => {
  const { app, records } = await signInApp('manager');
  const lead = records.leads.find(({ status }) => status === statuses.lossRequested.id);
  if (!lead) throw new Error('Nobody asked to lose an enquiry');
  const { request } = app;
  const slow: Request[] = [];
  app.request = (asked, ...rest) => {
    const isFirst = asked instanceof Request && asked.url.endsWith('/post-followup') && slow.length === 0;
    if (!isFirst) return request.call(app, asked, ...rest);
    slow.push(asked.clone());
    return Promise.resolve(Response.json({}, { status: 504 }));
  };
  const before = records.followups.length;
  const postFollowup = createFollowupPost();
  const lose = () => postFollowup({ id: lead._id, status: statuses.lost.id }, [statuses.lossRequested.id]);
  await lose();
  // A follow-up of another lead doesn't matter.
  const other = records.leads.find(({ _id, status }) => _id !== lead._id && status === statuses.hot.id);
  await postFollowup({ id: other?._id ?? '', status: statuses.warm.id });
  expect(await lose()).toMatchObject({ error: false });
  for (const late of slow) await request.call(app, late);
  expect([lead.status, records.followups.length]).toEqual([statuses.lost.id, before + 2]);
});
