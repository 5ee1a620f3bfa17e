import { type PlaceOf } from './fieldGroups';

type Said<Fields> = {
  /** What the form said once the record had filled it */
  filled: Fields;
  now: Fields;
  /** Fields whose groups are the form's though nobody has touched them, such as the price of a new invoice */
  made?: string[];
};

/** As it goes over a record. What was emptied is null: the back end keeps what a body leaves out. */
export type Written<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

const valuesOf = (fields: object) => new Map<string, unknown>(Object.entries(fields));
const isHeld = (value: unknown) => value !== undefined && value !== null;
const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(one ?? null) === JSON.stringify(other ?? null);

/**
 * What a form writes over the record from which it was opened, at each attempt to save it. A group in which something
 * was changed goes out as the form holds it; all others stay as they are stored by now.
 *
 * An attempt without an answer may have worked: what it changed and is put back since goes out as it was at first.
 */
export function createRecordMerge(placeOf: PlaceOf, opened: () => object) {
  const attempted = new Set<string>();

  return <Fields extends object>(stored: object, { filled, now, made = [] }: Said<Fields>) => {
    const first = valuesOf(opened());
    const present = valuesOf(stored);
    const before = valuesOf(filled);
    const held = valuesOf(now);
    const said = new Set([...before.keys(), ...held.keys()]);
    const isChanged = (name: string) => !isSame(before.get(name), held.get(name));

    const ownGroups = new Set(made.map(name => placeOf(name).group));

    /** The groups that are the form's, with the first level at which each was changed */
    const changed = new Map([...ownGroups].map(group => [group, Infinity]));
    for (const name of [...said].filter(isChanged)) {
      const { group, level = Infinity } = placeOf(name);
      changed.set(group, Math.min(level, changed.get(group) ?? Infinity));
    }

    /** Whose value goes out: the form's, or the record's as it was opened or is stored by now */
    function sourceOf(name: string) {
      const { group, level = 0 } = placeOf(name);
      // Another model takes no variant of the one before along, be it shown or not.
      if (level > (changed.get(group) ?? Infinity)) return held;
      if (!changed.has(group) || !said.has(name)) return attempted.has(group) ? first : present;
      // What is as it was stays in the record's own words, unless it has none, or somebody else has changed them.
      const isKept =
        !ownGroups.has(group) &&
        !isChanged(name) &&
        before.has(name) &&
        (isHeld(present.get(name)) || held.get(name) === '') &&
        isSame(first.get(name), present.get(name));
      return isKept ? present : held;
    }

    const names = new Set([...said, ...present.keys(), ...first.keys()]);
    const fields = [...names].flatMap(name => {
      const source = sourceOf(name);
      const value = source.get(name);
      if (source === present) return said.has(name) ? [[name, value]] : [];
      const isEmptied = !isHeld(value) && (isHeld(before.get(name)) || isHeld(present.get(name)));
      return [[name, isEmptied ? null : value]];
    });
    const written: Written<Fields> = Object.fromEntries(fields);
    return {
      fields: written,
      /** What this is the first attempt to change */
      groups: [...changed.keys()].filter(group => !attempted.has(group)),
      /** To be called when the attempt may have worked */
      onSent: () => changed.forEach((_, group) => attempted.add(group)),
    };
  };
}
