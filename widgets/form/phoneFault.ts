import { validateMobileRegex } from '@/core/values/phones';
import { type Fault } from './passes';

/**
 * Checks a phone number by the rules in the remote settings and returns the result for `passes`. An empty number is
 * valid.
 */
export function phoneFault(number: string | undefined, field: string): Fault {
  const { error, message } = validateMobileRegex(number ?? '');
  return [error, () => message, field];
}
