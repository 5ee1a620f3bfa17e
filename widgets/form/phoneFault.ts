import { validateMobileRegex } from '@/core/values/phones';
import { type Fault } from './passes';

/** Checks a phone number by the rules of the market and returns the result for `passes`. A missing number is valid. */
export function phoneFault(number: string | undefined, field: string): Fault {
  const { error, message } = validateMobileRegex(number ?? '');
  return [error, () => message, field];
}
