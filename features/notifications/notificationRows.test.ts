import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { createNotificationRows } from './notificationRows';
import { createNotificationState } from './notificationState';

test("if a page has fewer notifications than expected, the next page isn't loaded until the user scrolls", async () => {
  await configure();
  const pages = [Array.from({ length: 20 }, (_, at) => ({ _id: `n${at}` })), [{ _id: 'last' }]];
  answer(() => ({ body: { data: pages[sent.length - 1] ?? [], total_count: 50 } }));
  const state = createNotificationState();
  const list = createNotificationRows(state);
  await list.loadList({});

  // Delete so many notifications that the list is too short to be scrolled.
  state.change({ deleted: Array.from({ length: 15 }, (_, at) => `n${at}`) });
  await new Promise(done => setTimeout(done, 50));
  expect(list.read().rows.map(row => row._id)).toEqual(['n15', 'n16', 'n17', 'n18', 'n19', 'last']);
  expect(sent).toHaveLength(2);

  await list.loadNextPage();
  expect(sent).toHaveLength(3);
});
