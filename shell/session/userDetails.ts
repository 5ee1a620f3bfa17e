import { isOn } from '@/core/settings/remoteSettings';
import { type UserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';

const required: [keyof UserDetails, string][] = [
  ['dealerCode', 'Dealer Code'],
  ['dealerName', 'Dealer Name'],
  ['designation', 'Designation'],
  ['fullName', 'Full Name'],
  ['userType', 'User Type'],
  ['employeeCode', 'Employee Code'],
  ['userName', 'User Name'],
  ['lob', 'LOB'],
];

/**
 * Returns the names of the missing details, each followed by ", ". Returns an empty text if the details are complete.
 */
export const findMissingDetails = (details: UserDetails): string =>
  required
    .filter(([field]) => !details[field])
    .map(([, label]) => `${label}, `)
    .join('');

export const validateIsAuthDetailsAvailable = () => findMissingDetails(store.getState().auth.userDetails);

/** Returns an error message if the user can't work because details are missing. Otherwise returns undefined. */
export function describeMissingDetails(): string | undefined {
  const missing = validateIsAuthDetailsAvailable();
  return missing ? `${missing} Not Configured in Common Master. Please get it checked` : undefined;
}

/**
 * Tells whether the last sign-in was completed. With the flag `ZEP_LOGIN_FLOW`, `zepToken` must be stored, too, because
 * a sign-in stores it only at the end.
 */
export const isSignInComplete = () =>
  validateIsAuthDetailsAvailable() === '' &&
  (Boolean(store.getState().auth.zepToken) || !isOn('ZEP_LOGIN_FLOW'));
