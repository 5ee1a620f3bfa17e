import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { shownKinds } from './draftKinds';
import { createDraftList } from './draftList';

test('a deleted draft disappears from the list even if the response is lost', async () => {
  const { faults } = await signInApp('manager');
  const [enquiries] = shownKinds().map(createDraftList);
  if (!enquiries) throw new Error('Enquiries always have their drafts');
  const firstLoad = enquiries.load();
  expect(enquiries.list.read().isLoading).toBe(true); // the list is still empty, so it shows that it is loading
  await firstLoad;
  const [first, second] = enquiries.list.read().rows;
  if (!first || !second) throw new Error('The sample manager has two');

  faults.add({ path: '/zep-enquiry/v1/leads/delete-draft', status: 500 });
  await enquiries.remove(first);
  expect(enquiries.list.read().rows).toHaveLength(2);
  await Promise.all([enquiries.remove(first), enquiries.remove(first)]);
  expect(enquiries.list.read()).toMatchObject({ rows: [{ _id: second._id }], total: 1 });
  expect(toasts).toEqual(['error: Fault 500 on demand', 'success: Draft deleted']);

  faults.add({ path: '/zep-enquiry/v1/leads/delete-draft', status: 500, after: true });
  await enquiries.remove(second);
  expect(enquiries.list.read().rows).toEqual([]);
});

test.each([
  [['Draft deleted', 'for good'], 'Draft deleted'],
  ['Draft deleted', 'Draft deleted'],
  [undefined, 'Success'],
])(
  'if the service answers the deletion of a draft with the message %j, the toast shows "%s"',
  async (message, shown) => {
    await configure();
    answer(() => ({ body: { error: false, message } }));
    const [enquiries] = shownKinds().map(createDraftList);
    await enquiries?.remove({ _id: '1' });
    expect(toasts).toEqual([`success: ${shown}`]);
  },
);
