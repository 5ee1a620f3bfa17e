import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';

type Fields = Partial<CreateEnquiryPayload>;

/** What makes sense only as a whole: a colour belongs to its model, a town to its province. */
const wholes = [
  /^(model|variant|color)(_code)?$/,
  /^(model|variant|color)_secondary_preference/,
  /^(model|variant|color)_third_preference/,
  /^(manufacturer|old_(model|variant|color))/,
  /^(sub_)?profession/,
  /^config_/,
  /^address_line_\d+_/,
  /^corporate_address_line_\d+_/,
];

/** An id has its text beside it. */
const wholeOf = (name: string) => wholes.find(whole => whole.test(name)) ?? name.replace(/_(id|code)$/, '');

const isHeld = (value: unknown) => value !== undefined && value !== null;
const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);

/**
 * A form's fields over a stored record. `opened` is what they held once the record had filled them: what differs from that
 * was changed, and goes out as the form holds it; all else as it is stored. The back end keeps what a body leaves out, so
 * what was emptied goes as null.
 */
export function overRecord(stored: object, opened: Fields, now: Fields): Omit<EditEnquiryPayload, 'id'> {
  const before = new Map(Object.entries(opened));
  const present = new Map(Object.entries(stored));
  const held = new Map(Object.entries(now));
  const names = [...new Set([...before.keys(), ...held.keys()])];
  const changed = new Set(names.filter(name => !isSame(before.get(name), held.get(name))).map(wholeOf));
  return Object.fromEntries(
    names.map(name => {
      if (!changed.has(wholeOf(name))) return [name, present.get(name)];
      const value = held.get(name);
      const isEmptied = !isHeld(value) && (isHeld(before.get(name)) || isHeld(present.get(name)));
      return [name, isEmptied ? null : value];
    }),
  );
}
