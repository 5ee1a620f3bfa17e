import { validateMobileRegex } from '@/core/values/phones';
import { type Fault } from './passes';

/** What the market finds wrong with a typed phone number. None at all is no fault. */
export function phoneFault(number: string | undefined, field: string): Fault {
  const { error, message } = validateMobileRegex(number ?? '');
  return [error, () => message, field];
}
