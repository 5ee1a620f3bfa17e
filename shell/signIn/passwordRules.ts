import { type Fault } from '@/widgets/form/passes';

type PasswordForm = {
  name: string;
  /** The name with which the user has just tried to sign in. Undefined if the app hasn't stored it. */
  username: string | undefined;
  newPassword: string;
  confirmation: string;
};

const isBlank = (text: string) => text.trim() === '';

/** Returns the possible validation errors of the form for a new password. The first one that applies is shown. */
export const passwordFaults = ({ name, username, newPassword, confirmation }: PasswordForm): Fault[] => [
  [isBlank(name), 'login.errors.enterResetName'],
  [username !== undefined && isBlank(username), 'login.errors.enterName'],
  [isBlank(newPassword), 'login.errors.enterNewPassword'],
  [isBlank(confirmation), 'login.errors.reEnterNewPassword'],
  [newPassword !== confirmation, 'login.errors.confirmAndNewPasswordNotSame'],
  [newPassword.length < 8, 'login.errors.passwordLength'],
  [!/[0-9]/.test(newPassword), 'login.errors.passwordContainNumber'],
  [!/[a-z]/.test(newPassword), 'login.errors.passwordContainLowerCase'],
  [!/[A-Z]/.test(newPassword), 'login.errors.passwordContainUpperCase'],
  // An underscore is a word character, so it doesn't count as special.
  [!/[^\w\s]/.test(newPassword), 'login.errors.passwordContainSpecialCharacter'],
];
