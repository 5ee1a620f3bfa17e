import { takeBackLastFailure } from '@/core/screen/attempt';
import { toast, type ToastKind } from '@/core/screen/toast';
import { t, type TextKey } from '@/i18n/i18n';
import { refusals } from './refusedField';

/**
 * Whether a rule is broken, and what the form says then: a text of the tables, or one that is put together. `field` is
 * the member of the section that the rule is about: the page goes there. `part` is its `FormPart`, where it has one.
 */
export type Fault = readonly [
  isBroken: boolean,
  text: TextKey | (() => string),
  field?: string,
  part?: string | number,
];

const saidLast = 'what-the-form-lacks';

/** Takes back what the last check said. */
export const forgetFaults = () => toast.dismiss(saidLast);

/** Whether a form may go on. Says the first of its faults only: the others follow once that is mended. */
export function passes(faults: readonly Fault[], kind: ToastKind & ('error' | 'warning') = 'error'): boolean {
  const [, text, field, part = 0] = faults.find(([isBroken]) => isBroken) ?? [];
  takeBackLastFailure();
  if (text) toast[kind](typeof text === 'string' ? t(text) : text(), { id: saidLast });
  else forgetFaults();
  if (field) refusals.change({ field, part });
  return !text;
}
