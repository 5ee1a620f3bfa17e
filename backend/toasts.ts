import { setToastDisplay } from '@/core/screen/toast';

/** For tests: what the app has said since `recordToasts`, such as "error: No network". */
export const toasts: string[] = [];

/** The ids of those it has taken back. */
export const dismissed: (string | undefined)[] = [];

/** Starts afresh. `signInApp` and `answer` do so themselves. */
export function recordToasts() {
  toasts.length = 0;
  dismissed.length = 0;
  setToastDisplay({
    show: (kind, text, { description } = {}) =>
      toasts.push(`${kind}: ${text}${description ? ` (${description})` : ''}`),
    dismiss: id => dismissed.push(id),
  });
}
