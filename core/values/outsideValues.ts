// Helpers for values from outside the app, whose type isn't known yet.

/**
 * Returns the type of a value: "list", "record", "null" or what `typeof` returns. Used to compare a value with a
 * sample.
 */
export function kindOf(value: unknown): string {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'list';
  return typeof value === 'object' ? 'record' : typeof value;
}

/** Returns a member of a value that may not be an object. */
export function memberOf(value: unknown, name: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined;
}

export const isRecord = (value: unknown): value is Record<string, unknown> => kindOf(value) === 'record';

/**
 * Fills the missing members of a stored value with their initial values. An older release may have stored the value
 * without members that the current release needs.
 */
export function withFirstValues(value: unknown, first: unknown): unknown {
  if (Array.isArray(first)) return Array.isArray(value) ? value : first;
  if (!isRecord(first)) return value === undefined ? first : value;
  if (!isRecord(value)) return first;
  const members = Object.entries(first).map(([name, member]) => [name, withFirstValues(value[name], member)]);
  return { ...value, ...Object.fromEntries(members) };
}
