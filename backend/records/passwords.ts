import { type Person, samplePassword } from './people';
import { type Records } from './records';

export function checkPassword(records: Records, userName: string, password: string): Person | undefined {
  const person = records.people.find(one => one.userName === userName.toLowerCase());
  const expected = person && (records.signIns.passwords[person.userName] ?? samplePassword);
  return password === expected ? person : undefined;
}

export const mustChooseNewPassword = (records: Records, person: Person) =>
  person.isNew && !(person.userName in records.signIns.passwords);

export function chooseNewPassword(records: Records, person: Person, password: string) {
  records.signIns.passwords[person.userName] = password;
}

/**
 * Checks a new password against the identity provider's rules. Returns an error message, or undefined if the password
 * is valid.
 */
export function passwordFault(password: string): string | undefined {
  const isGood =
    password.length >= 8 && [/\d/, /[a-z]/, /[A-Z]/, /[^\w\s]/].every(needed => needed.test(password));
  return isGood
    ? undefined
    : 'Password did not conform with policy: 8 characters with digit, letters of both cases, symbol';
}
