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

/** Names what a person's record lacks, each followed by a comma and a blank. Empty: it is complete. */
export const findMissingDetails = (details: UserDetails): string =>
  required
    .filter(([field]) => !details[field])
    .map(([, label]) => `${label}, `)
    .join('');

export const validateIsAuthDetailsAvailable = () => findMissingDetails(store.getState().auth.userDetails);

/** Why nobody can work with such a record. Nothing: it is complete. */
export function describeMissingDetails(): string | undefined {
  const missing = validateIsAuthDetailsAvailable();
  return missing ? `${missing} Not Configured in Common Master. Please get it checked` : undefined;
}

/** Whether the last sign-in came to its end. Where the enquiry service has a token of its own, it is stored last. */
export const isSignInComplete = () =>
  validateIsAuthDetailsAvailable() === '' &&
  (Boolean(store.getState().auth.zepToken) || !isOn('ZEP_LOGIN_FLOW'));
