import { chosen } from '@/backend/chosen';

// For tests: a form's section with all its fields filled. Whoever adds a field adds nothing here, since the section's first
// record tells of it.

type Section = { read: () => object; write: (fields: object) => void };

export type FilledSection = {
  /** The ids that must be chosen for other fields to show */
  choices?: Record<string, string>;
  /** What is neither text, tick nor choice */
  others?: object;
  /** What else must be there for some fields to show */
  around?: object;
  /** What a record doesn't hold: it follows from others, or belongs to the open form */
  unsaved?: string[];
};

/** What a filled field shows */
export const textIn = (name: string) => `text in ${name}`;

/** Fills each field, and tells what was entered. */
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

/** Choices by their ids, and files by their names in the storage: a list may name them otherwise. */
export const plain = (value: unknown) =>
  JSON.stringify(value, (_, part) => part?.selectedList?.[0]?._id ?? part?.storedAs ?? part ?? undefined);

/** What of all that was entered isn't there when the record is opened again, and where it got lost. `sent` is what goes out. */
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
