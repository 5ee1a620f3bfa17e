type Amount = number | string | null | undefined;

/**
 * An amount as it is shown: 1.234.567,891. Nothing is rounded or padded.
 * For no amount: the number 0, or with `emptyAsText` the empty text.
 */
export function countryPriceFormatter(amount: number): string;
export function countryPriceFormatter(amount: Amount, emptyAsText: true): string;
export function countryPriceFormatter(amount: Amount, emptyAsText?: boolean): string | 0;
export function countryPriceFormatter(amount: Amount, emptyAsText = false): string | 0 {
  const text = String(amount ?? '');
  if (text === '') return emptyAsText ? '' : 0;
  const [whole = '', fraction] = text.split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+(?!\d))/g, '.');
  return fraction === undefined ? grouped : `${grouped},${fraction}`;
}

/** The digits of a text. */
export const numberRegex = (text: string) => text.replace(/\D/g, '');

const digitsAndDots = (text: string) => text.replace(/[^\d.]/g, '');
const hasSeveralDots = (text: string) => text.indexOf('.') !== text.lastIndexOf('.');

/** Takes back a dot typed after a number that has one. */
export function checkNumberWithSingleDot(text: string): string {
  const number = digitsAndDots(text);
  return hasSeveralDots(number) ? number.replace(/\.+$/, '') : number;
}

/** A coordinate as it is typed: one dot too many is taken back at each change. */
export function getFormatedCord(value: string | number): string {
  const number = digitsAndDots(String(value));
  return hasSeveralDots(number) ? number.replace(/\.(?=[^.]*$)/, '') : number;
}

/** Keeps the first dot; a text without one gains it at its end. */
export function removeExtraDots(value: string | number): string {
  const [whole, ...rest] = String(value).split('.');
  return `${whole}.${rest.join('')}`;
}

export const convertBytesToMB = (bytes: number) => bytes / 1048576;

export function formatNotificationCount(count: number | string | null | undefined): string {
  const number = Number(count ?? 0);
  if (!(number >= 0)) return '0';
  return number < 1000 ? String(number) : `${Math.floor(number / 1000)}k+`;
}
