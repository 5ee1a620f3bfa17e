import { chosen } from '@/backend/chosen';

// For tests: fills all fields of a form's section. A new field needs no change here, because the fields are taken from
// the section's initial state.

type Section = { read: () => object; write: (fields: object) => void };

export type FilledSection = {
  /** The ids to choose in drop-downs, by field, because other fields are shown only after these choices */
  choices?: Record<string, string>;
  /** The values of fields that are neither a text, a check box nor a drop-down */
  others?: object;
  /** Other values of the form's section, without which some of the fields aren't shown */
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
 * Turns a value into a text that can be compared. Of a choice, only the id counts, and of a file, only its name in the
 * storage, because the shown names may differ.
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
