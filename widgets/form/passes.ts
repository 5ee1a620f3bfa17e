import { takeBackLastFailure } from '@/core/screen/attempt';
import { toast, type ToastKind } from '@/core/screen/toast';
import { t, type TextKey } from '@/i18n/i18n';
import { refusals } from './refusedField';

/**
 * Whether a rule is broken, and what the form then shows: the key of a text, or a function that returns one. `field` is
 * the member of the section that the rule checks: the page scrolls to it. `part` is the field's `FormPart`, if it has
 * one.
 */
export type Fault = readonly [
  isBroken: boolean,
  text: TextKey | (() => string),
  field?: string,
  part?: string | number,
];

const saidLast = 'what-the-form-lacks';

/** Dismisses the message of the last check. */
export const forgetFaults = () => toast.dismiss(saidLast);

/** Tells whether a form may continue. It shows only the first fault: the others follow once that one is corrected. */
export function passes(faults: readonly Fault[], kind: ToastKind & ('error' | 'warning') = 'error'): boolean {
  const [, text, field, part = 0] = faults.find(([isBroken]) => isBroken) ?? [];
  takeBackLastFailure();
  if (text) toast[kind](typeof text === 'string' ? t(text) : text(), { id: saidLast });
  else forgetFaults();
  if (field) refusals.change({ field, part });
  return !text;
}
