// Values from outside, before they have a type.

/** "list", "record", "null", or the plain kind: to check a value against a known one. */
export function kindOf(value: unknown): string {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'record' : typeof value;
}

/** A member of what may be no record at all. */
export function memberOf(value: unknown, name: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined;
}

export const isRecord = (value: unknown): value is Record<string, unknown> => kindOf(value) === 'record';

/** A stored value with the first values of the members that it lacks: a later release may count on more of them. */
export function withFirstValues(value: unknown, first: unknown): unknown {
  if (Array.isArray(first)) return Array.isArray(value) ? value : first;
  if (!isRecord(first)) return value === undefined ? first : value;
  if (!isRecord(value)) return first;
  const members = Object.entries(first).map(([name, member]) => [name, withFirstValues(value[name], member)]);
  return { ...value, ...Object.fromEntries(members) };
}
