import { chosen } from '@/backend/chosen';

// For tests: fills all fields of a form's section. A new field needs no change here, because the fields are taken from
// the section's initial state.

type Section = { read: () => object; write: (fields: object) => void };

export type FilledSection = {
  /** The id to choose in a drop-down, by field name. Only needed if other fields appear only after this choice */
  choices?: Record<string, string>;
  /** The values of fields that are neither a text, a check box nor a drop-down */
  others?: object;
  /** Further values to write into the form's section, without which some of the fields aren't shown */
  around?: object;
  /**
   * Fields that aren't saved in the record, because their values follow from other fields or matter only while the form
   * is open
   */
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
 * Converts a value to a text for comparisons. A choice is represented only by its id, and a file only by its name in
 * the storage, because the displayed names may differ.
 */
export const plain = (value: unknown) =>
  JSON.stringify(value, (_, part) => part?.selectedList?.[0]?._id ?? part?.storedAs ?? part ?? undefined);

/**
 * Compares the entered values with those of the reopened record (`again`). Returns a message for each field whose value
 * is missing or different. The message tells whether the payload, which `sent` returns, contained the value.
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
