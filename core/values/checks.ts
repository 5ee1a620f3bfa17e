import { Config } from '@/core/settings/config';

export const validateEmailRegex = (text: string) => Config.EMAIL_REGEX.test(text);

/** Removes spaces from an e-mail address while the user types, because keyboards add one after a suggestion. */
export const typedEmail = (text: string) => text.replace(/\s/g, '');

/** Tells whether a text contains characters that some markets forbid in names. */
export const hasSpecialCharacter = (text: string | undefined) =>
  Config.SPECIAL_CHARACTER_REGEX.test(text ?? '');
/** @public */
export const validateSpecialCharacter = hasSpecialCharacter;

/** Tells whether a text is an absolute web URL. */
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
