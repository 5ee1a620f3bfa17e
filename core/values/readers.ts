import { writtenDay } from '@/core/dates/writtenDay';
import { amountFromText, countFromText, numberFromText } from './numbers';
import { isRecord } from './outsideValues';
import { without } from './without';

// Readers check the values that services send and convert them to the types that the app expects. `asRecord` combines
// the readers of a record's members. This also defines the record's type, so each member is described only once.
// Readers never throw. A value in another format is converted if its meaning is clear, and otherwise left out. `null`
// counts as missing.

/** Returns the value in its type, or undefined if it can't be read. */
export type Reader<Value> = (value: unknown) => Value | undefined;

/** The type of the values that a reader returns. */
export type Read<Of> = Of extends (value: never) => infer Value ? Exclude<Value, undefined> : never;

/**
 * Reads a value that a service may send as a text or a number, such as an amount. It isn't converted, because it is
 * sent back as received.
 */
export const asWritten: Reader<string | number> = value =>
  typeof value === 'string' || (typeof value === 'number' && Number.isFinite(value)) ? value : undefined;

/** Reads a code or a label as a text. Unlike `asText`, it keeps the number 0. */
export const asCode: Reader<string> = value => asWritten(value)?.toString();

/** Reads a text. The number 0 counts as missing, because services also send it for a text that nobody has entered. */
export const asText: Reader<string> = value => (value === 0 ? undefined : asCode(value));

/** Reads an id. An empty text counts as missing. */
export const asId: Reader<string> = value => asCode(value) || undefined;

const asNumberFrom =
  (read: (text: string) => number | undefined): Reader<number> =>
  value => {
    const number = typeof value === 'string' ? read(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
  };

/** Reads a rate or a measure: "1.500" is 1.5. */
export const asNumber = asNumberFrom(numberFromText);
/** Reads an amount of money: "750.000" is 750000. */
export const asAmount = asNumberFrom(amountFromText);
/** Reads a count: "1.250" and "1,250" are 1250. */
export const asCount = asNumberFrom(countFromText);

export const asFlag: Reader<boolean> = value => {
  if (typeof value === 'boolean') return value;
  const word = asCode(value)?.toLowerCase() ?? '';
  if (['1', 'true', 'y', 'yes'].includes(word)) return true;
  return ['0', 'false', 'n', 'no'].includes(word) ? false : undefined;
};

/** Reads a flag that the service stores as 1 or 0. */
export const asBit: Reader<0 | 1> = value => {
  const flag = asFlag(value);
  return flag === undefined ? undefined : flag ? 1 : 0;
};

export const asDay: Reader<string> = writtenDay;

export const asOneOf =
  <const Known extends string | number>(...known: Known[]): Reader<Known> =>
  value =>
    known.find(each => each === value);

/** Keeps a value as received, because the app only passes it on. */
export const asReceived: Reader<unknown> = value => value ?? undefined;

/** Reads a list. The result is always a list, without the items that can't be read. */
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

/** Reads a list that may be sent as a single item. An empty record doesn't count as an item. */
export function asOneOrMore<Item>(asItem: Reader<Item>) {
  const asItems = asListOf(asItem);
  return (value: unknown) => asItems(Array.isArray(value) || isEmptyRecord(value) ? value : [value]);
}

/** Reads a single value that may be sent as a list, of which the first item is used. */
export function asFirstOf<Item>(asItem: Reader<Item>): Reader<Item> {
  const asItems = asOneOrMore(asItem);
  return value => asItems(value)[0];
}

/** Reads a record whose values all have the same type, but whose names vary. */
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

/** Converts a value after it was read. */
export const mapped =
  <Value, Made>(asValue: Reader<Value>, make: (value: Value) => Made): Reader<Made> =>
  given => {
    const value = asValue(given);
    return value === undefined ? undefined : make(value);
  };

/**
 * Replaces a value that is present but can't be read, so that it doesn't count as missing. Code that needs the value
 * must report the problem.
 */
export type Unreadable = { unreadable: unknown };

export const isUnreadable = (value: unknown): value is Unreadable => isRecord(value) && 'unreadable' in value;

/**
 * Reads a value on which others depend, such as an amount that is part of a total. If it can't be read, returns an
 * `Unreadable`. A blank text counts as missing.
 */
export const orUnreadable =
  <Value>(asValue: Reader<Value>): Reader<Value | Unreadable> =>
  value =>
    asValue(value) ?? (String(value ?? '').trim() === '' ? undefined : { unreadable: value });

/** Replaces a missing value with the given one. */
export const orElse =
  <Value>(asValue: Reader<Value>, missing: Value) =>
  (value: unknown): Value =>
    asValue(value) ?? missing;

/** Reads a text that is only shown or compared. A missing one becomes an empty text. */
export const asTextOrBlank = orElse(asText, '');

/** Reads a record that has no required members. A missing record becomes an empty one. */
export const orEmpty =
  <Value>(asValue: Reader<Value>): Reader<Value> =>
  value =>
    asValue(isRecord(value) ? value : {});

/**
 * Allows `null` in the type of a member, because a request clears the member by sending `null`. In a response, `null`
 * still counts as missing.
 */
export const orNull = <Value>(asValue: Reader<Value>): Reader<Value | null> => asValue;

export type Members = Record<string, Reader<unknown>>;

/** A record in which each of these members is optional. */
export type FieldsOf<Others extends Members> = { [Name in keyof Others]?: Read<Others[Name]> };

type RecordOf<Needed extends Members, Others extends Members, Numbered> = Plain<
  { [Name in keyof Needed]: Read<Needed[Name]> } & FieldsOf<Others> & Numbered
>;
/** Merges a combined type, such as `A & B`, into a single one, so that error messages and editors show its members. */
type Plain<Type> = { [Name in keyof Type]: Type[Name] };

/**
 * Members whose names are only known as a pattern, such as the numbered lines of an address. How many there are depends
 * on the market.
 */
export type Lines<Type> = { names: RegExp; asLine: Reader<unknown>; inType?: Type };
export const lines = <Type extends object>(names: RegExp, asLine: Reader<Type[keyof Type]>): Lines<Type> => ({
  names,
  asLine,
});

/**
 * Reads a record. If one of the `needed` members can't be read, the whole record is undefined. If one of the `others`
 * can't be read, only this member is left out. Members that the app doesn't know are kept as received.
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
    // The cast is safe, because each member was just read by the reader that determines its type.
    return read as RecordOf<Needed, Others, Numbered>;
  };

/**
 * Reads a record and keeps only the given members. For requests, which mustn't send back other members that a service
 * has added.
 */
export function asOnly<Others extends Members, Numbered = unknown>(
  others: Others,
  numbered?: Lines<Numbered>,
) {
  const isKnown = (name: string) => Object.hasOwn(others, name) || numbered?.names.test(name);
  return mapped(asRecord({}, others, numbered), record => without(record, name => !isKnown(name)));
}
