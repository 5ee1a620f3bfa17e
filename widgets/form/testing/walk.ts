import { type signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';

// A random test of a form. It opens, changes and saves a record again and again, like several people with a bad
// network.

export type Random = {
  /** Returns a random whole number below `count` */
  upTo: (count: number) => number;
  pick: <One>(from: readonly One[]) => One | undefined;
};

/** Creates a generator that returns the same random numbers for the same seed. */
function randomFrom(seed: number): Random {
  let state = seed;
  const upTo = (count: number) => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    const value = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return Math.floor((((value ^ (value >>> 14)) >>> 0) / 2 ** 32) * count);
  };
  return { upTo, pick: from => from[upTo(from.length)] };
}

/**
 * The result of a change: a function that undoes it, true if the test can't undo it, or false if nothing was changed
 */
type Changed = (() => unknown) | boolean;

/** A field of the form that the test can change. */
export type Field = {
  name: string;
  /** The name of the group of fields to which this field belongs. The values of a group only make sense together. */
  group: string;
  change: (random: Random) => Changed | Promise<Changed>;
};

/** The values of a record or a screen, by group of fields. The values of a group only make sense together. */
export type FieldGroups = Record<string, unknown>;

export type WalkedForm = {
  says: () => FieldGroups;
  fields: Field[];
  save: () => Promise<void>;
};

export type Walked<Form extends WalkedForm> = {
  /** Stores a new record for the test, instead of the former one. */
  begin: (random: Random) => void;
  open: (random: Random) => Promise<Form>;
  /** Returns the record as it is currently stored */
  stored: () => FieldGroups;
  /**
   * Functions that change the record like a colleague while the form is open, by the name of the group of fields that
   * they change
   */
  colleagues: Record<string, (random: Random) => void>;
  /** Whether a save is refused when somebody else has changed the same group of fields meanwhile */
  isGuarded: boolean;
  /** Describes the fields of the saved record that contradict each other, such as a variant of another model */
  contradictions: (form: Form) => string[];
  /**
   * Paths of requests: `save` for those that save the record, and `figures` for those that load numbers, such as
   * prices, for which the form waits before it saves
   */
  paths: { save: string[]; figures: string[] };
};

type Backend = Awaited<ReturnType<typeof signInApp>>;

/** Turns a value into a text that can be compared. Numbers become texts, because a service may return them as such. */
const textOf = (value: unknown) =>
  JSON.stringify(value ?? null, (_, part) => (typeof part === 'number' ? String(part) : part));

const membersOf = (value: unknown) =>
  typeof value === 'object' && value && !Array.isArray(value) ? new Map(Object.entries(value)) : undefined;

/**
 * Lists the values that differ between two states of a record. With `isOfScreen`, values that are missing now are
 * ignored, because a form may show fewer fields when it is opened again.
 */
function differences(before: FieldGroups, now: FieldGroups, isOfScreen = false): string[] {
  return Object.entries(before).flatMap(([name, value]) => {
    if (isOfScreen && !(name in now)) return [];
    const [members, present] = [membersOf(value), membersOf(now[name])];
    if (members && present) {
      const inside = differences(Object.fromEntries(members), Object.fromEntries(present), isOfScreen);
      return inside.map(difference => `${name} ${difference}`);
    }
    return textOf(value) === textOf(now[name]) ? [] : [`${name}: ${textOf(value)} is ${textOf(now[name])}`];
  });
}

const without = (groups: FieldGroups, names: (string | undefined)[]): FieldGroups =>
  Object.fromEntries(Object.entries(groups).filter(([name]) => !names.includes(name)));

/**
 * Returns what can go wrong between the last change and the save. Problems with loaded numbers (`figures`) are included
 * only if the form loads any, and changes by colleagues only if the test has any.
 */
const troublesOf = ({ figures }: { figures: string[] }, others: string[]) => [
  'the answer gets lost',
  ...(figures.length > 0 ? ['figures come late', 'figures are refused'] : []),
  ...(others.length > 0 ? ['a colleague saves'] : []),
];

let testEnd = new AbortController();
afterEach(() => {
  testEnd.abort(new Error('The test of this random walk has ended.'));
  testEnd = new AbortController();
});

/**
 * Opens, changes and saves a record, again and again. If something goes wrong, `fault` lists the steps up to the first
 * error. The same seed repeats the same steps. If the test runs out of time, the walk stops, because its changes would
 * disturb the next test.
 */
export async function walk<Form extends WalkedForm>(
  { begin, open, stored, colleagues, isGuarded, contradictions, paths }: Walked<Form>,
  { faults: network, quiet }: Pick<Backend, 'faults'> & { quiet: () => Promise<void> },
  { seed, visits }: { seed: number; visits: number },
) {
  const { signal } = testEnd;
  const random = randomFrom(seed);
  const way = [`SEED=${seed}`];
  const faults: string[] = [];
  const slow = (fault: { delay: number } | { status: number }) => {
    for (const path of paths.figures) network.add({ path, ...fault, times: 3 });
  };
  const saveOnce = async (save: () => Promise<void>) => {
    signal.throwIfAborted();
    toasts.length = 0;
    await save();
    return toasts.some(toast => toast.startsWith('success'));
  };

  async function visit(said: FieldGroups): Promise<FieldGroups> {
    signal.throwIfAborted();
    if (random.upTo(2)) slow({ delay: 5 });
    const form = await open(random);
    network.clear();
    way.push('opened');
    const opened = structuredClone(form.says());
    faults.push(...differences(said, opened, true).map(fault => `the form said ${fault}`));

    const touched = new Set<string>();
    const changes: [string, () => unknown][] = [];
    async function change(count: number) {
      for (let left = count; left > 0; left -= 1) {
        signal.throwIfAborted();
        const former = random.upTo(4) === 0 ? changes.pop() : undefined;
        const field = random.pick(form.fields);
        if (former) {
          way.push(`  ${former[0]}, put back`);
          await former[1]();
          continue;
        }
        const changed = await field?.change(random);
        if (!field || !changed) continue;
        way.push(`  ${field.name}`);
        touched.add(field.group);
        if (changed !== true) changes.push([field.name, changed]);
      }
    }

    await change(1 + random.upTo(3));
    const others = Object.keys(colleagues);
    const trouble = random.upTo(2) ? random.pick(troublesOf(paths, others)) : undefined;
    const colleague = trouble === 'a colleague saves' ? random.pick(others) : undefined;
    if (trouble) way.push(`  ${trouble} ${colleague ?? ''}`);
    if (colleague) colleagues[colleague]?.(random);
    if (trouble === 'the answer gets lost') {
      await quiet();
      for (const path of paths.save) network.add({ path, status: 500, after: true });
      await saveOnce(form.save);
      network.clear();
    }
    if (trouble === 'figures come late') slow({ delay: 10 });
    if (trouble === 'figures are refused') slow({ status: 500 });
    if (trouble && !colleague) await change(random.upTo(3));
    if (trouble !== 'figures come late') await quiet();

    const before = structuredClone(stored());
    let isSaved = await saveOnce(form.save);
    network.clear();
    // If new numbers, such as a price, arrive only during the save, the form doesn't save, so that the user can check
    // them first. Save again in this case.
    if (!isSaved && trouble?.startsWith('figures')) isSaved = await saveOnce(form.save);
    await quiet();
    way.push(`  ${toasts.join() || 'nothing is said'}`);
    if (!isSaved) {
      faults.push(...differences(before, stored()).map(fault => `refused, but ${fault}`));
      if (!colleague && !toasts.join().includes('Please')) faults.push('refused without a reason');
      return {};
    }
    // Two people have changed the same fields only if the form still differs from the record that it opened. A change
    // that the user has undone before saving doesn't count.
    const isShared =
      colleague && differences({ of: opened[colleague] }, { of: form.says()[colleague] }).length > 0;
    if (isShared && isGuarded) faults.push(`two people have changed ${colleague}`);
    faults.push(
      ...differences(without(before, [...touched]), stored()).map(fault => `nobody touched ${fault}`),
    );
    faults.push(...contradictions(form));
    saved += 1;
    // Leave out the group of fields that a colleague has changed, because the form will show the colleague's values at
    // the next visit.
    return structuredClone(without(form.says(), [colleague]));
  }

  let saved = 0;
  let said: FieldGroups = {};
  begin(random);
  for (let count = 0; count < visits && faults.length === 0; count += 1) said = await visit(said);
  return { saved, fault: faults.length > 0 ? [...way, ...faults.map(fault => `! ${fault}`)] : undefined };
}
