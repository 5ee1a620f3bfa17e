import { passwordFaults } from './passwordRules';

const fault = (newPassword: string, changes: Partial<Parameters<typeof passwordFaults>[0]> = {}) =>
  passwordFaults({ name: 'Ayu', username: 'ayu', newPassword, confirmation: newPassword, ...changes }).find(
    ([isBroken]) => isBroken,
  )?.[1];

test.each([
  ['Dealora#12', undefined],
  ['Dealora 12', 'login.errors.passwordContainSpecialCharacter'],
  ['Dealora_12', 'login.errors.passwordContainSpecialCharacter'],
  ['dealora#12', 'login.errors.passwordContainUpperCase'],
  ['DEALORA#12', 'login.errors.passwordContainLowerCase'],
  ['Dealora#xy', 'login.errors.passwordContainNumber'],
  ['Deal#12', 'login.errors.passwordLength'],
  ['ÉléorA12', undefined],
  ['   ', 'login.errors.enterNewPassword'],
])('the new password "%s" gets the error %s', (password, expected) => expect(fault(password)).toBe(expected));

test('errors in the name fields are shown before errors in the password', () => {
  expect(fault('', { name: ' ', username: '' })).toBe('login.errors.enterResetName');
  expect(fault('', { username: ' ' })).toBe('login.errors.enterName');
  expect(fault('Dealora#12', { username: undefined })).toBeUndefined();
  expect(fault('Dealora#12', { confirmation: '' })).toBe('login.errors.reEnterNewPassword');
  expect(fault('Dealora#12', { confirmation: 'Dealora#12 ' })).toBe(
    'login.errors.confirmAndNewPasswordNotSame',
  );
});
