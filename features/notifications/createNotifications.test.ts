import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { toast } from '@/core/screen/toast';
import { setDisableFetchNotificationList } from '@/core/store/app';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { createNotifications } from './createNotifications';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const path = '/zep-enquiry/v1/notification/update-notification';
const deletions = jest.spyOn(toast, 'success');
const pressUndo = (at: number) => deletions.mock.calls[at]?.[1]?.action?.onPress();

afterEach(() => jest.useRealTimers());

async function openList() {
  deletions.mockClear();
  const backend = await signInApp('manager');
  store.dispatch(setDisableFetchNotificationList(false));
  const screen = createNotifications();
  await screen.fetchInitialData();
  // A deletion is sent only after the time to undo it. Requests need no timers.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const own = () => backend.records.notifications.filter(one => one.userName === 'manager');
  const onServer = () => own().map(one => one._id);
  const shown = () => screen.list.read().rows.map(row => row._id);
  const row = (at: number) => {
    const found = screen.list.read().rows[at];
    if (!found) throw new Error(`There is no row ${at}`);
    return found;
  };
  const untilLoaded = () => until(() => !screen.list.read().isLoading);
  return { backend, screen, own, onServer, shown, row, untilLoaded };
}

test('a notification returns to its place in the list if its deletion is undone or fails', async () => {
  const { backend, screen, onServer, shown, row } = await openList();
  const all = onServer();
  const [gone, takenBack, refused] = [row(0), row(1), row(2)];
  screen.deleteOne(gone);
  jest.advanceTimersByTime(100);
  screen.deleteOne(takenBack);
  jest.advanceTimersByTime(400);
  expect(shown()).not.toContain(takenBack._id);
  // A refresh doesn't bring back a notification that is about to be deleted.
  await screen.handleRefresh();
  expect(shown()).not.toContain(gone._id);
  pressUndo(1);
  expect(shown()).toEqual(all.slice(1, 20));

  jest.advanceTimersByTime(1200);
  await until(() => !onServer().includes(gone._id));
  pressUndo(0); // too late: the deletion has already been sent
  expect(shown()).toEqual(all.slice(1, 20));

  backend.faults.add({ path, status: 500, times: 1 });
  screen.deleteOne(refused);
  jest.advanceTimersByTime(1700);
  await until(() => !!toasts.at(-1)?.startsWith('error: notifications.toasts.failedToDelete'));
  for (let page = 2; page <= Math.ceil(all.length / 20); page += 1) await screen.list.loadNextPage();
  expect(shown()).toEqual(all.slice(1));
  expect(onServer()).toEqual(all.slice(1));
});

test('switching to another outlet cancels the pending deletion of a notification', async () => {
  const { screen, onServer, row } = await openList();
  const all = onServer();
  screen.deleteOne(row(0));
  store.dispatch(setAuthData({ currentOutlet: { _id: '7001002', name: 'Bandung' } }));
  jest.advanceTimersByTime(1700);
  await screen.handleRefresh(); // a deletion that was sent would arrive before this request
  expect(onServer()).toEqual(all);
});

test('deleting all notifications except one also deletes those that aren’t loaded yet', async () => {
  const { backend, screen, onServer, shown, row } = await openList();
  const kept = row(3)._id;
  screen.toggle(kept);
  screen.toggleAll();
  screen.toggle(kept);
  backend.faults.add({ path, status: 500, times: 1 });
  await screen.deleteSelected();
  expect([shown().length, screen.state.read().selectionMode]).toEqual([20, 'allServer']);

  await Promise.all([screen.deleteSelected(), screen.deleteSelected()]);
  expect(shown()).toEqual([kept]);
  await until(() => screen.list.read().total === 1);
  expect(screen.state.read().selectionMode).toBe('none');
  expect(onServer().filter(id => id.startsWith('3001notification'))).toEqual([kept]);
});

test('while a filter is active, selecting all notifications selects only the loaded ones', async () => {
  const { screen, own, shown, untilLoaded } = await openList();
  screen.applyFilter('enquirydetails');
  await untilLoaded();
  const hidden = own().filter(one => one.dlra_module !== 'enquirydetails');
  const loaded = shown();
  screen.toggleAll();
  await screen.deleteSelected();
  expect(own()).toEqual(expect.arrayContaining(hidden));
  expect(own().some(one => loaded.includes(one._id))).toBe(false);
});

test('if the filter is applied without a choice, selecting all notifications includes those that aren’t loaded yet', async () => {
  const { screen, untilLoaded } = await openList();
  screen.applyFilter('');
  await untilLoaded();
  screen.toggleAll();
  expect(screen.state.read().selectionMode).toBe('allServer');
});

test('filter options aren’t loaded in markets where notifications can’t be filtered', async () => {
  await signInApp('manager', { NOTIFICATION_FILTER: false });
  const { needFilterOptions, filterOptions } = createNotifications();
  needFilterOptions();
  expect(filterOptions.read().isLoading).toBe(false);
});
