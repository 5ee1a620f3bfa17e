import { writtenDay } from '@/core/dates/writtenDay';
import { amountFromText, countFromText, numberFromText } from './numbers';
import { isRecord } from './outsideValues';
import { without } from './without';

// What an answer is meant to be, member by member: one description gives both the check and the type. Nothing here throws.
// What comes in another form is turned into what was meant, or left out; `null` means "nothing there".

/** Gives the value in its type, or nothing where there is none that could be meant. */
export type Reader<Value> = (value: unknown) => Value | undefined;

/** What a reader gives. */
export type Read<Of> = Of extends (value: never) => infer Value ? Exclude<Value, undefined> : never;

/** What goes back as it came: an amount, say, that a service writes in either way. */
export const asWritten: Reader<string | number> = value =>
  typeof value === 'string' || (typeof value === 'number' && Number.isFinite(value)) ? value : undefined;

/** A text whatever it says, for codes and labels. */
export const asCode: Reader<string> = value => asWritten(value)?.toString();

/** In place of a text that nobody entered, services also send the number 0. */
export const asText: Reader<string> = value => (value === 0 ? undefined : asCode(value));

/** A text that can't be empty: it names something, such as a record. */
export const asId: Reader<string> = value => asCode(value) || undefined;

const asNumberFrom =
  (read: (text: string) => number | undefined): Reader<number> =>
  value => {
    const number = typeof value === 'string' ? read(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
  };

/** A rate or a measure */
export const asNumber = asNumberFrom(numberFromText);
/** Money */
export const asAmount = asNumberFrom(amountFromText);
/** How many there are, or are to be */
export const asCount = asNumberFrom(countFromText);

export const asFlag: Reader<boolean> = value => {
  if (typeof value === 'boolean') return value;
  const word = asCode(value)?.toLowerCase() ?? '';
  if (['1', 'true', 'y', 'yes'].includes(word)) return true;
  return ['0', 'false', 'n', 'no'].includes(word) ? false : undefined;
};

/** A flag that its service keeps as a number. */
export const asBit: Reader<0 | 1> = value => {
  const flag = asFlag(value);
  return flag === undefined ? undefined : flag ? 1 : 0;
};

export const asDay: Reader<string> = writtenDay;

export const asOneOf =
  <const Known extends string | number>(...known: Known[]): Reader<Known> =>
  value =>
    known.find(each => each === value);

/** As it came, for what the app merely hands on. */
export const asReceived: Reader<unknown> = value => value ?? undefined;

/** Always a list. What can't be read isn't in it. */
export function asListOf<Item>(asItem: Reader<Item>) {
  return (value: unknown): Item[] => {
    const items: Item[] = [];
    for (const entry of Array.isArray(value) ? value : []) {
      const item = asItem(entry);
      if (item !== undefined) items.push(item);
    }
    return items;
  };
}

const isEmptyRecord = (value: unknown) => isRecord(value) && Object.keys(value).length === 0;

/** For a list that may come as its only entry. An empty record is no entry. */
export function asOneOrMore<Item>(asItem: Reader<Item>) {
  const asItems = asListOf(asItem);
  return (value: unknown) => asItems(Array.isArray(value) || isEmptyRecord(value) ? value : [value]);
}

/** For a single value that may come as a list, of which the first counts. */
export function asFirstOf<Item>(asItem: Reader<Item>): Reader<Item> {
  const asItems = asOneOrMore(asItem);
  return value => asItems(value)[0];
}

/** Values of one kind under names that only the answer knows. */
export const asTable =
  <Value>(asValue: Reader<Value>): Reader<Record<string, Value>> =>
  value => {
    if (!isRecord(value)) return undefined;
    const table: Record<string, Value> = {};
    for (const name in value) {
      const entry = asValue(value[name]);
      if (entry !== undefined) table[name] = entry;
    }
    return table;
  };

/** What is made of a value that could be read. */
export const mapped =
  <Value, Made>(asValue: Reader<Value>, make: (value: Value) => Made): Reader<Made> =>
  given => {
    const value = asValue(given);
    return value === undefined ? undefined : make(value);
  };

/** In place of a value that is there but can't be read: it must not pass for none. Whoever needs the value reports it. */
export type Unreadable = { unreadable: unknown };

export const isUnreadable = (value: unknown): value is Unreadable => isRecord(value) && 'unreadable' in value;

/** For a value that something else hangs on. A blank text is none. */
export const orUnreadable =
  <Value>(asValue: Reader<Value>): Reader<Value | Unreadable> =>
  value =>
    asValue(value) ?? (String(value ?? '').trim() === '' ? undefined : { unreadable: value });

/** With a value for what is missing. */
export const orElse =
  <Value>(asValue: Reader<Value>, missing: Value) =>
  (value: unknown): Value =>
    asValue(value) ?? missing;

/** For a text that is just shown, or compared: a missing one is blank. */
export const asTextOrBlank = orElse(asText, '');

/** For a record that needs none of its members: one that isn't there is one without anything in it. */
export const orEmpty =
  <Value>(asValue: Reader<Value>): Reader<Value> =>
  value =>
    asValue(isRecord(value) ? value : {});

/** For a member that a request may empty with `null`; an answer's is left out, as everywhere. */
export const orNull = <Value>(asValue: Reader<Value>): Reader<Value | null> => asValue;

export type Members = Record<string, Reader<unknown>>;

/** What a record may have of such members. */
export type FieldsOf<Others extends Members> = { [Name in keyof Others]?: Read<Others[Name]> };

type RecordOf<Needed extends Members, Others extends Members, Numbered> = Plain<
  { [Name in keyof Needed]: Read<Needed[Name]> } & FieldsOf<Others> & Numbered
>;
/** The same type, which messages and editors then show by its members. */
type Plain<Type> = { [Name in keyof Type]: Type[Name] };

/** Members whose names only the market knows, such as the numbered lines of an address. */
export type Lines<Type> = { names: RegExp; asLine: Reader<unknown>; inType?: Type };
export const lines = <Type extends object>(names: RegExp, asLine: Reader<Type[keyof Type]>): Lines<Type> => ({
  names,
  asLine,
});

/**
 * A record with the members that it can't do without, and those of the others that can be read. What the app doesn't know of
 * it stays in it, as it came.
 */
export const asRecord =
  <Needed extends Members, Others extends Members = Record<never, never>, Numbered = unknown>(
    needed: Needed,
    others?: Others,
    numbered?: Lines<Numbered>,
  ): Reader<RecordOf<Needed, Others, Numbered>> =>
  value => {
    if (!isRecord(value)) return undefined;
    const read: Record<string, unknown> = { ...value };
    const take = (name: string, member: unknown) => {
      if (member !== undefined) read[name] = member;
      else delete read[name];
    };
    for (const name in needed) {
      const member = needed[name]?.(value[name]);
      if (member === undefined) return undefined;
      read[name] = member;
    }
    for (const name in others) {
      const isThere = value[name] !== undefined && value[name] !== null;
      take(name, isThere ? others[name]?.(value[name]) : undefined);
    }
    if (numbered) {
      for (const name in value) if (numbered.names.test(name)) take(name, numbered.asLine(value[name]));
    }
    // Each member has just been read by the reader that gives its type.
    return read as RecordOf<Needed, Others, Numbered>;
  };

/** These members alone, for a request: it mustn't send back what a service notes beside them. */
export function asOnly<Others extends Members, Numbered = unknown>(
  others: Others,
  numbered?: Lines<Numbered>,
) {
  const isKnown = (name: string) => Object.hasOwn(others, name) || numbered?.names.test(name);
  return mapped(asRecord({}, others, numbered), record => without(record, name => !isKnown(name)));
}
