import { setLoading } from '@/core/store/app';
import { store } from '@/core/store/store';

let running = 0;

/** Shows the app as busy until the work has ended, in whatever way; of several at a time, until the last one has. */
export async function whileBusy<Result>(work: () => Promise<Result>): Promise<Result> {
  running += 1;
  store.dispatch(setLoading(true));
  try {
    return await work();
  } finally {
    running -= 1;
    if (running === 0) store.dispatch(setLoading(false));
  }
}
