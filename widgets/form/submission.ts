import { createAttempts } from '@/core/screen/attempt';
import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { formatError } from '@/services/serviceResult';

/** What a button sets off, once at a time. An exception in it never ends without a word. */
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

/** What a button sends off, with the app busy until the end. The work says itself what a service refused. */
export const submission = <Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) =>
  singleFlight((...args: Args) => whileBusy(() => work(...args)));

/** The same for whoever learns only from the tap what is to be sent. */
export const submissionOfAny = () => submission((work: () => Promise<unknown>) => work());
