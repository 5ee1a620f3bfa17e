/** Fields without a value don't travel. */
export const namesHeldBy = (fields: object) =>
  Object.entries(fields).flatMap(([name, value]) => (value === undefined ? [] : name));

/** The back end keeps what a body leaves out: what a form held when it was opened, and holds no more, goes as null. */
export function emptiedSince(heldBefore: Iterable<string>, fields: object) {
  const held = namesHeldBy(fields);
  const emptied = [...heldBefore].filter(name => !held.includes(name));
  return Object.fromEntries(emptied.map(name => [name, null]));
}
