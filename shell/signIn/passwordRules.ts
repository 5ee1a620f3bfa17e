import { type TextKey } from '@/i18n/i18n';

type PasswordForm = {
  name: string;
  /** Absent when the sign-in that asked for the new password kept none. */
  username: string | undefined;
  newPassword: string;
  confirmation: string;
};

const isBlank = (text: string) => text.trim() === '';

const rules: [broken: (form: PasswordForm) => boolean, message: TextKey][] = [
  [form => isBlank(form.name), 'login.errors.enterResetName'],
  [form => form.username !== undefined && isBlank(form.username), 'login.errors.enterName'],
  [form => isBlank(form.newPassword), 'login.errors.enterNewPassword'],
  [form => isBlank(form.confirmation), 'login.errors.reEnterNewPassword'],
  [form => form.newPassword !== form.confirmation, 'login.errors.confirmAndNewPasswordNotSame'],
  [form => form.newPassword.length < 8, 'login.errors.passwordLength'],
  [form => !/[0-9]/.test(form.newPassword), 'login.errors.passwordContainNumber'],
  [form => !/[a-z]/.test(form.newPassword), 'login.errors.passwordContainLowerCase'],
  [form => !/[A-Z]/.test(form.newPassword), 'login.errors.passwordContainUpperCase'],
  // An underscore is a word character: it doesn't count as special.
  [form => !/[^\w\s]/.test(form.newPassword), 'login.errors.passwordContainSpecialCharacter'],
];

/** The message of the first rule that the form breaks. */
export function findPasswordFault(form: PasswordForm): TextKey | undefined {
  return rules.find(([broken]) => broken(form))?.[1];
}
