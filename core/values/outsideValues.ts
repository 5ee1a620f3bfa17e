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

/**
 * A body without what is `null`, at every depth: the services write it for "nothing there", where all else here expects
 * a member to be absent. Changes the body itself, which nobody else holds yet.
 */
export function dropNulls(body: unknown): void {
  if (Array.isArray(body)) {
    if (body.includes(null)) {
      const there = body.filter(entry => entry !== null);
      body.length = 0;
      for (const entry of there) body.push(entry);
    }
    body.forEach(dropNulls);
  } else if (isRecord(body)) {
    for (const [name, member] of Object.entries(body)) {
      if (member === null) delete body[name];
      else if (typeof member === 'object') dropNulls(member);
    }
  }
}
