import { store } from '@/core/store/store';
import { stayBusyForNextScreen, whileBusy } from './whileBusy';

beforeEach(() => jest.useFakeTimers());

test('the loading overlay stays visible until the next screen has loaded', async () => {
  const seen: unknown[] = [];
  const stop = store.subscribe(() => {
    const { isLoading } = store.getState().app;
    if (seen.at(-1) !== isLoading) seen.push(isLoading);
  });
  void stayBusyForNextScreen();
  await jest.advanceTimersByTimeAsync(500);
  const count = whileBusy(() => new Promise(done => setTimeout(done, 3000)));
  await jest.advanceTimersByTimeAsync(2900);
  expect(seen).toEqual([true]);
  await jest.advanceTimersByTimeAsync(100);
  await count;
  expect(seen).toEqual([true, false]);

  void stayBusyForNextScreen();
  await jest.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual([true, false, true, false]);
  stop();
});
