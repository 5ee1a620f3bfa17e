import { setLoading } from '@/core/store/app';
import { store, useAppSelector } from '@/core/store/store';

let running = 0;
let takeOver = () => {};

/** Shows the app as busy until the work has ended, in whatever way; of several at a time, until the last one has. */
export async function whileBusy<Result>(work: () => Promise<Result>): Promise<Result> {
  running += 1;
  takeOver();
  store.dispatch(setLoading(true));
  try {
    return await work();
  } finally {
    running -= 1;
    if (running === 0) store.dispatch(setLoading(false));
  }
}

/** For what shows it: the overlay, and buttons that send something off. */
export const useIsBusy = () => useAppSelector(state => state.app.isLoading === true);

const TAKE_OVER_LIMIT_MS = 2000;

/** Stays busy until the next screen has work of its own to wait for, so that the app doesn't light up in between. */
export const stayBusyForNextScreen = () =>
  whileBusy(
    () =>
      new Promise<void>(done => {
        takeOver = done;
        setTimeout(done, TAKE_OVER_LIMIT_MS);
      }),
  );
