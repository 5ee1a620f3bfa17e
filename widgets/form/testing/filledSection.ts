import { chosen } from '@/backend/chosen';

// For tests: fills all fields of a form's section. A new field needs no change here, because the fields are taken from
// the section's initial state.

type Section = { read: () => object; write: (fields: object) => void };

export type FilledSection = {
  /** The ids that must be chosen for other fields to show */
  choices?: Record<string, string>;
  /** The values of fields that are neither text, check box nor choice */
  others?: object;
  /** Other values that some fields need in order to be shown */
  around?: object;
  /** Fields that aren't saved in the record, because they follow from others or belong to the open form */
  unsaved?: string[];
};

/** The text that a field is filled with */
export const textIn = (name: string) => `text in ${name}`;

/** Fills each field, and returns the entered values by name. */
export function fillSection(
  { read, write }: Section,
  { choices = {}, others = {}, around, unsaved = [] }: FilledSection,
) {
  const entered = new Map<string, unknown>();
  for (const [name, blank] of Object.entries(read())) {
    if (name.endsWith('List') || unsaved.includes(name)) continue;
    if (typeof blank === 'string') entered.set(name, textIn(name));
    else if (typeof blank === 'boolean') entered.set(name, true);
    else entered.set(name, chosen(choices[name] ?? name, textIn(name)));
  }
  for (const [name, value] of Object.entries(others)) entered.set(name, value);
  write({ ...around, ...Object.fromEntries(entered) });
  return entered;
}

/**
 * Turns a value into a text that can be compared. A choice counts by its id and a file by its name in the storage,
 * because lists may show them under other names.
 */
export const plain = (value: unknown) =>
  JSON.stringify(value, (_, part) => part?.selectedList?.[0]?._id ?? part?.storedAs ?? part ?? undefined);

/**
 * Returns the entered fields that are missing when the record is opened again, and where each got lost. `sent` returns
 * the payload.
 */
export function lostFields(
  { write }: Section,
  {
    blank,
    entered,
    again,
    sent,
  }: { blank: object; entered: Map<string, unknown>; again: object; sent: () => unknown },
) {
  const blanks = new Map(Object.entries(blank));
  const reopened = new Map(Object.entries(again));
  const whole = plain(sent());
  return [...entered.keys()]
    .filter(name => plain(reopened.get(name)) !== plain(entered.get(name)))
    .map(name => {
      write({ [name]: blanks.get(name) });
      const isSent = plain(sent()) !== whole;
      write({ [name]: entered.get(name) });
      return isSent ? `${name} is sent, but doesn't come back whole` : `${name} is missing in the payload`;
    });
}
