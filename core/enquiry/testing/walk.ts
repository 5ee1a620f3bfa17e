import { type signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';

// A walk at random through the forms of one record, as several people and a bad network would take it.

export type Random = {
  /** A whole number below `count` */
  upTo: (count: number) => number;
  pick: <One>(from: readonly One[]) => One | undefined;
};

/** The same numbers for the same seed */
export function randomFrom(seed: number): Random {
  let state = seed;
  const upTo = (count: number) => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    const value = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return Math.floor((((value ^ (value >>> 14)) >>> 0) / 2 ** 32) * count);
  };
  return { upTo, pick: from => from[upTo(from.length)] };
}

/** How a change is put back, or whether there was anything to change. */
type Changed = (() => unknown) | boolean;

/** Something that a person can change. */
export type Field = {
  name: string;
  /** What makes sense only together with it */
  whole: string;
  change: (random: Random) => Changed | Promise<Changed>;
};

type Wholes = Record<string, unknown>;

export type WalkedForm = {
  /** What the screen says, whole by whole */
  says: () => Wholes;
  fields: Field[];
  save: () => Promise<void>;
};

export type Walked<Form extends WalkedForm> = {
  open: (random: Random) => Promise<Form>;
  /** What is stored by now, whole by whole */
  stored: () => Wholes;
  /** What others do meanwhile, by the whole that they change */
  colleagues: Record<string, (random: Random) => void>;
  /** Whether a save is refused when somebody else has changed the same whole meanwhile */
  isGuarded: boolean;
  /** What doesn't belong together in the record after a save */
  contradictions: (form: Form) => string[];
  /** The operations that save, and those on which a form waits for its figures */
  paths: { save: string[]; late: string[] };
};

const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));
/** A service may answer a number as a text. */
const text = (value: unknown) =>
  JSON.stringify(value ?? null, (_, part) => (typeof part === 'number' ? String(part) : part));

/** What is different in a whole, of all that was there before. Forms don't all show the same of it. */
function differences(before: unknown, now: unknown, isShownOnly: boolean): string[] {
  const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
  if (!isRecord(before) || !isRecord(now))
    return text(before) === text(now) ? [] : [`${text(before)} is ${text(now)}`];
  const present = new Map(Object.entries(Object(now)));
  return Object.entries(Object(before)).flatMap(([name, value]) =>
    text(value) === text(present.get(name)) || (isShownOnly && !present.has(name))
      ? []
      : [`${name} ${text(value)} is ${text(present.get(name))}`],
  );
}

type Backend = Awaited<ReturnType<typeof signInApp>>;

/** Waits until the app has all answers. */
export function watchNetwork({ app }: Backend) {
  const { request } = app;
  let underWay = 0;
  app.request = async (...args) => {
    underWay += 1;
    try {
      return await request.apply(app, args);
    } finally {
      underWay -= 1;
    }
  };
  return async () => {
    for (let calm = 0; calm < 4; calm = underWay > 0 ? 0 : calm + 1) await new Promise(setImmediate);
  };
}

const troubles = ['lost answer', 'late answer', 'refused answer', 'colleague'] as const;

/**
 * Opens a record again and again, changes it and saves it. Answers the way up to the first fault, or nothing, and how many
 * saves have worked.
 */
export async function walk<Form extends WalkedForm>(
  { open, stored, colleagues, isGuarded, contradictions, paths }: Walked<Form>,
  { faults: network }: Pick<Backend, 'faults'>,
  quiet: () => Promise<void>,
  random: Random,
  visits: number,
) {
  const way: string[] = [];
  const faults: string[] = [];
  let said: Wholes = {};
  let saved = 0;

  for (let visit = 0; visit < visits && faults.length === 0; visit += 1) {
    const slow = (fault: { delay: number } | { status: number }) => {
      for (const path of paths.late) network.add({ path, ...fault, times: 3 });
    };
    if (random.upTo(2)) slow({ delay: 5 });
    const form = await open(random);
    network.clear();
    const compare = (what: string, before: Wholes, now: Wholes, isShownOnly = false) => {
      for (const whole of Object.keys(before)) {
        if (isShownOnly && !(whole in now)) continue;
        faults.push(
          ...differences(before[whole], now[whole], isShownOnly).map(fault => `${what} ${whole}: ${fault}`),
        );
      }
    };
    const without = (wholes: Wholes, names: Iterable<string | undefined>) => {
      const left = new Set(names);
      return Object.fromEntries(Object.entries(wholes).filter(([name]) => !left.has(name)));
    };
    way.push('opened');
    compare('the form said', said, copy(form.says()), true);

    const touched = new Set<string>();
    const changes: [string, () => unknown][] = [];
    async function change(count: number) {
      for (let left = count; left > 0; left -= 1) {
        const former = changes.length > 0 && random.upTo(4) === 0 ? changes.pop() : undefined;
        const field = random.pick(form.fields);
        if (former) {
          way.push(`put back ${former[0]}`);
          await former[1]();
        } else if (field) {
          const changed = await field.change(random);
          if (!changed) continue;
          way.push(field.name);
          touched.add(field.whole);
          if (changed !== true) changes.push([field.name, changed]);
        }
      }
    }

    await change(1 + random.upTo(3));
    const others = Object.keys(colleagues);
    const trouble = random.upTo(2) ? random.pick(troubles.slice(0, others.length > 0 ? 4 : 3)) : undefined;
    if (trouble) way.push(trouble);
    let other: string | undefined;
    if (trouble === 'lost answer') {
      await quiet();
      for (const path of paths.save) network.add({ path, status: 500, after: true });
      await form.save();
      network.clear();
      way.push('saved');
      await change(random.upTo(3));
    } else if (trouble === 'colleague') {
      other = random.pick(others);
      if (other) colleagues[other]?.(random);
      way.push(`changes ${other}`);
    } else if (trouble) {
      slow(trouble === 'late answer' ? { delay: 10 } : { status: 500 });
      await change(1);
    }
    if (trouble !== 'late answer') await quiet();

    const before = copy(stored());
    toasts.length = 0;
    await form.save();
    const isSaved = () => toasts.some(toast => toast.startsWith('success'));
    // What came only now is looked at first.
    if (!isSaved() && trouble?.endsWith('answer')) {
      network.clear();
      toasts.length = 0;
      await form.save();
    }
    network.clear();
    await quiet();
    way.push(toasts.join() || 'nothing was said');
    const now = copy(stored());
    if (!isSaved()) {
      compare('refused, but', before, now);
      said = {};
      continue;
    }
    saved += 1;
    if (other && touched.has(other) && isGuarded) faults.push(`${other} was changed by two`);
    compare('nobody touched', without(before, touched), now);
    faults.push(...contradictions(form));
    // Who opens it next reads what the colleague wrote.
    said = without(copy(form.says()), [other]);
  }
  return { fault: faults.length > 0 ? [...way, ...faults.map(fault => `! ${fault}`)] : undefined, saved };
}
