import { setToastDisplay } from '@/core/screen/toast';

/** For tests: messages that the app has shown since `recordToasts`, such as "error: No network". */
export const toasts: string[] = [];

/** Ids of dismissed messages */
export const dismissed: (string | undefined)[] = [];

/** Clears both lists and starts recording. `signInApp` and `answer` call it themselves. */
export function recordToasts() {
  toasts.length = 0;
  dismissed.length = 0;
  setToastDisplay({
    show: (kind, text, { description } = {}) =>
      toasts.push(`${kind}: ${text}${description ? ` (${description})` : ''}`),
    dismiss: id => dismissed.push(id),
  });
}
