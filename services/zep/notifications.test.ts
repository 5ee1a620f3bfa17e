import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { getTotalUnReadNotificationCount } from './notifications';

const moveTo = (name: string) => store.dispatch(setAuthData({ currentOutlet: { _id: name, name } }));

test("a late response for the previous outlet doesn't change the number of unread notifications", async () => {
  await configure();
  const counts = [7, 2];
  answer(async () => ({ body: { count: counts.shift() } }));
  moveTo('North');
  const late = getTotalUnReadNotificationCount();
  moveTo('South');
  await late;
  expect(store.getState().app.totalUnReadNotificationCount).toBeUndefined();

  await getTotalUnReadNotificationCount();
  expect(store.getState().app.totalUnReadNotificationCount).toBe(2);
});
