import { setToastDisplay } from '@/core/screen/toast';

/** For tests: the messages that the app has shown since `recordToasts` was called, such as "error: No network" */
export const toasts: string[] = [];

/** The ids of the messages that the app has dismissed since `recordToasts` was called */
export const dismissed: (string | undefined)[] = [];

/** Clears `toasts` and `dismissed`, and starts recording. `signInApp` and `answer` call this function themselves. */
export function recordToasts() {
  toasts.length = 0;
  dismissed.length = 0;
  setToastDisplay({
    show: (kind, text, { description } = {}) =>
      toasts.push(`${kind}: ${text}${description ? ` (${description})` : ''}`),
    dismiss: id => dismissed.push(id),
  });
}
