import { Config } from '@/core/settings/config';

export const validateEmailRegex = (text: string) => Config.EMAIL_REGEX.test(text);

/** What an e-mail field accepts while the user types: keyboards add a blank behind what they propose. */
export const typedEmail = (text: string) => text.replace(/\s/g, '');

/** Characters that names can't have, where the market restricts them. */
export const hasSpecialCharacter = (text: string | undefined) =>
  Config.SPECIAL_CHARACTER_REGEX.test(text ?? '');
/** @public */
export const validateSpecialCharacter = hasSpecialCharacter;

/** Whether a text is an absolute web address. */
export function isValidUrl(text: string): boolean {
  try {
    return ['http:', 'https:'].includes(new URL(text).protocol);
  } catch {
    console.warn('Invalid URL:', text);
    return false;
  }
}

/** @public */
export const isEmptyOrNullOrUndefined = (value: unknown): value is '' | null | undefined =>
  value === '' || value === null || value === undefined;
