import { toast } from '@/core/screen/toast';
import { whileBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { formatError } from '@/services/serviceResult';

/**
 * What a button sends off: once at a time, with the app busy until the end in every outcome. The work says itself what a
 * service refused; an exception in it never ends without a word.
 */
export function submission<Args extends unknown[]>(work: (...args: Args) => Promise<unknown>) {
  let isUnderWay = false;
  return async (...args: Args): Promise<void> => {
    if (isUnderWay) return;
    isUnderWay = true;
    try {
      await whileBusy(() => work(...args));
    } catch (fault) {
      console.warn('Nothing could be sent:', formatError(fault));
      toast.error(t('common.errors.somethingWrong'));
    } finally {
      isUnderWay = false;
    }
  };
}
