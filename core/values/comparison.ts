import { isRecord, memberOf } from './outsideValues';
import { asAmount } from './readers';

/** Tells whether a value means "nothing". The number 0, false and "0" are answers. */
export const isNothing = (value: unknown): boolean =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/**
 * The members of a tax, charge or discount that are compared. Services may add others, and write the amounts as numbers
 * or as texts.
 */
const rowMembers = ['id', 'taxes_value', 'charges_value', 'discount_value', 'actual_value'];

function exactly(value: unknown): unknown {
  if (isNothing(value)) return null;
  if (Array.isArray(value)) return value.map(exactly);
  return isRecord(value) ? rowMembers.map(name => asAmount(value[name]) ?? exactly(value[name])) : value;
}

const roughText = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replace(/t00:00(:00)?(\.0+)?z?$/, '');

function normalized(value: unknown): unknown {
  if (isNothing(value)) return null;
  if (isRecord(value)) return rowMembers.map(name => normalized(value[name]));
  return (asAmount(value) ?? (typeof value === 'string' ? roughText(value) : value)) || null;
}

const areSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Tells whether two values are the same. A corrected number is another value: "07" isn't "7". */
export const isEqual = (one: unknown, other: unknown) => areSame(exactly(one), exactly(other));

const fileUrl = /^https?:\/\/\S+\/[^\s/]+$/i;
const fileName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/**
 * Tells whether two texts mean the same file. At least one must be its URL, because other texts may contain a "/", too,
 * such as "07/08".
 */
const isSameFile = (one: unknown, other: unknown) =>
  typeof one === 'string' &&
  typeof other === 'string' &&
  (fileUrl.test(one) || fileUrl.test(other)) &&
  fileName(one) === fileName(other);

/**
 * Tells whether a stored value can come from the one that was sent. A service may leave out 0 and false, trim a text or
 * write it in small letters, turn "07" into 7, add midnight to a day, and store only the path of a file's URL.
 */
export const isAlike = (sent: unknown, stored: unknown): boolean =>
  Array.isArray(sent) && Array.isArray(stored)
    ? sent.length === stored.length && sent.every((value, index) => isAlike(value, stored[index]))
    : isSameFile(sent, stored) || areSame(normalized(sent), normalized(stored));

/**
 * Tells whether a record contains what was sent. Only members that both have are compared, because a service doesn't
 * store everything that it receives.
 */
export const contains = (record: object, sent: object): boolean =>
  Object.entries(sent).every(([name, value]) => {
    const stored = memberOf(record, name);
    return value === undefined || stored === undefined || isAlike(value, stored);
  });
