import { t } from '@/i18n/i18n';
import { type Asked, createReading } from '@/widgets/reading/reading';
import { untilLoaded } from './options';

/** What a form can't do without besides what is typed. */
export type FormLists = Asked<void>;

/**
 * The lists of a form as one reading; its page asks for it and says when one is missing. Asked again, it asks for those
 * only that are missing still. Each load says itself what went wrong.
 */
export function createFormLists(loads: (() => Promise<boolean>)[]): FormLists {
  const load = untilLoaded(loads);
  const read = async () =>
    (await load())
      ? ({ error: false, data: true } as const)
      : ({ error: true, message: t('common.errors.somethingWrong') } as const);
  return createReading(read, { saysFailures: true });
}
