import { validateMobileRegex } from '@/core/values/phones';
import { type Fault } from './passes';

/** Returns the fault of a phone number by the rules of the market. A missing number is no fault. */
export function phoneFault(number: string | undefined, field: string): Fault {
  const { error, message } = validateMobileRegex(number ?? '');
  return [error, () => message, field];
}
