/** Returns a copy of a record without the fields for which `isLeftOut` returns true. */
export function without<Fields extends object>(
  record: Fields,
  isLeftOut: (key: string, value: unknown) => boolean,
): Partial<Fields> {
  const rest: Partial<Fields> = { ...record };
  for (const [key, value] of Object.entries(record)) {
    if (isLeftOut(key, value)) Reflect.deleteProperty(rest, key);
  }
  return rest;
}

/** Returns a copy of a record without the fields that are undefined. */
export const withoutMissing = <Fields extends object>(record: Fields): Partial<Fields> =>
  without(record, (_, value) => value === undefined);
