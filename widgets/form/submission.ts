import { createAttempts } from '@/core/screen/attempt';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { formatError } from '@/services/serviceResult';

/**
 * Wraps the action of a button so that further taps are ignored while it is still running. An unexpected error is shown
 * as a toast.
 */
export function singleFlight<Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) {
  let isUnderWay = false;
  const attempt = createAttempts();
  return async (...args: Args): Promise<void> => {
    if (isUnderWay) return;
    isUnderWay = true;
    await attempt(async () => {
      try {
        await work(...args);
      } catch (error) {
        console.warn('Nothing could be sent:', formatError(error));
        toast.error(t('common.errors.somethingWrong'));
      }
    });
    isUnderWay = false;
  };
}

/**
 * Like `singleFlight`, but also shows that the app is busy until `work` is done. If a service refuses the request,
 * `work` must show the reason itself.
 */
export const submission = <Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) =>
  singleFlight((...args: Args) => whileBusy(() => work(...args)));

/** Like `submission`, but each call gets its own `work`, for forms that know only after the tap what to send. */
export const submissionOfAny = () => submission((work: () => Promise<unknown>) => work());
