import { type signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';

// A walk at random through the forms of one record, as several people and a bad network take it.

export type Random = {
  /** A whole number below `count` */
  upTo: (count: number) => number;
  pick: <One>(from: readonly One[]) => One | undefined;
};

/** The same numbers for the same seed */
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

/** How a change is put back, or whether there was anything to change */
type Changed = (() => unknown) | boolean;

/** Something that a person can change. */
export type Field = {
  name: string;
  /** What makes sense only together with it */
  group: string;
  change: (random: Random) => Changed | Promise<Changed>;
};

/** A record or a screen, by what makes sense only together */
export type FieldGroups = Record<string, unknown>;

export type WalkedForm = {
  says: () => FieldGroups;
  fields: Field[];
  save: () => Promise<void>;
};

export type Walked<Form extends WalkedForm> = {
  /** Puts a record there, and forgets the one before. */
  begin: (random: Random) => void;
  open: (random: Random) => Promise<Form>;
  /** The record as it is by now */
  stored: () => FieldGroups;
  /** What others do meanwhile, by the group that they change */
  colleagues: Record<string, (random: Random) => void>;
  /** Whether a save is refused when somebody else has changed the same group meanwhile */
  isGuarded: boolean;
  /** What doesn't belong together in the record that the form has saved */
  contradictions: (form: Form) => string[];
  /** The operations that save, and those for whose figures a form waits */
  paths: { save: string[]; figures: string[] };
};

type Backend = Awaited<ReturnType<typeof signInApp>>;

/** A service may answer a number as a text. */
const textOf = (value: unknown) =>
  JSON.stringify(value ?? null, (_, part) => (typeof part === 'number' ? String(part) : part));

const membersOf = (value: unknown) =>
  typeof value === 'object' && value && !Array.isArray(value) ? new Map(Object.entries(value)) : undefined;

/** What has become of all that was there. A form may show less of it than the one before. */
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

/** What may go wrong between the last change and the save, where there is such a thing */
const troublesOf = ({ figures }: { figures: string[] }, others: string[]) => [
  'the answer gets lost',
  ...(figures.length > 0 ? ['figures come late', 'figures are refused'] : []),
  ...(others.length > 0 ? ['a colleague saves'] : []),
];

/**
 * Opens, changes and saves a record, again and again. `way` tells what was done up to the first fault; the same seed takes
 * the same way.
 */
export async function walk<Form extends WalkedForm>(
  { begin, open, stored, colleagues, isGuarded, contradictions, paths }: Walked<Form>,
  { faults: network, quiet }: Pick<Backend, 'faults'> & { quiet: () => Promise<void> },
  { seed, visits }: { seed: number; visits: number },
) {
  const random = randomFrom(seed);
  const way = [`SEED=${seed}`];
  const faults: string[] = [];
  const slow = (fault: { delay: number } | { status: number }) => {
    for (const path of paths.figures) network.add({ path, ...fault, times: 3 });
  };
  const saveOnce = async (save: () => Promise<void>) => {
    toasts.length = 0;
    await save();
    return toasts.some(toast => toast.startsWith('success'));
  };

  async function visit(said: FieldGroups): Promise<FieldGroups> {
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
      await form.save();
      network.clear();
    }
    if (trouble === 'figures come late') slow({ delay: 10 });
    if (trouble === 'figures are refused') slow({ status: 500 });
    if (trouble && !colleague) await change(random.upTo(3));
    if (trouble !== 'figures come late') await quiet();

    const before = structuredClone(stored());
    let isSaved = await saveOnce(form.save);
    network.clear();
    // Figures that come only now are looked at first.
    if (!isSaved && trouble?.startsWith('figures')) isSaved = await saveOnce(form.save);
    await quiet();
    way.push(`  ${toasts.join() || 'nothing is said'}`);
    if (!isSaved) {
      faults.push(...differences(before, stored()).map(fault => `refused, but ${fault}`));
      if (!colleague && !toasts.join().includes('Please')) faults.push('refused without a reason');
      return {};
    }
    // What was put back before anybody saved it, is no change.
    const isShared =
      colleague && differences({ of: opened[colleague] }, { of: form.says()[colleague] }).length > 0;
    if (isShared && isGuarded) faults.push(`two people have changed ${colleague}`);
    faults.push(
      ...differences(without(before, [...touched]), stored()).map(fault => `nobody touched ${fault}`),
    );
    faults.push(...contradictions(form));
    saved += 1;
    // Whoever opens it next reads what the colleague wrote.
    return structuredClone(without(form.says(), [colleague]));
  }

  let saved = 0;
  let said: FieldGroups = {};
  begin(random);
  for (let count = 0; count < visits && faults.length === 0; count += 1) said = await visit(said);
  return { saved, fault: faults.length > 0 ? [...way, ...faults.map(fault => `! ${fault}`)] : undefined };
}
