import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { answer } from '@/services/testing/cannedAnswers';
import { shownKinds } from './draftKinds';
import { asCard, createDraftList } from './draftList';

test('a deleted draft leaves its list; one that couldn’t be deleted stays, and the answer is told', async () => {
  const { faults } = await signInApp('manager');
  const [enquiries] = shownKinds().map(createDraftList);
  if (!enquiries) throw new Error('Enquiries always have their drafts');
  const firstLoad = enquiries.load();
  expect(enquiries.list.read().isLoading).toBe(true); // there is nothing else to see yet
  await firstLoad;
  const [first, second] = enquiries.list.read().rows;
  if (!first || !second) throw new Error('The sample manager has two');

  faults.add({ path: '/zep-enquiry/v1/leads/delete-draft', status: 500 });
  await enquiries.remove(first);
  expect(enquiries.list.read().rows).toHaveLength(2);
  await Promise.all([enquiries.remove(first), enquiries.remove(first)]);
  expect(enquiries.list.read()).toMatchObject({ rows: [{ _id: second._id }], total: 1 });
  expect(toasts).toEqual(['error: Fault 500 on demand', 'success: Draft deleted']);
});

test('the next follow-up shows, whether the form sent a text or a list', () => {
  const reminder = '2026-05-02T10:00:00.000Z';
  expect(asCard({ _id: '1', email_reminder_date: reminder }).email_reminder_date).toEqual([reminder]);
  expect(asCard({ _id: '1', email_reminder_date: [reminder] }).email_reminder_date).toEqual([reminder]);
});

test('a user without drafts, for whom the service may answer null, has an empty list', async () => {
  await signInApp('manager');
  answer(() => ({ body: { error: false, data: null } }));
  for (const { list, load } of shownKinds().map(createDraftList)) {
    expect(await load()).toBe(true);
    expect(list.read()).toMatchObject({ rows: [], total: 0, body: {}, isLoading: false });
  }
});
