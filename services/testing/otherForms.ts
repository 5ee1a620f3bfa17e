import { countryPriceFormatter } from '@/core/values/numbers';
import { isRecord, memberOf } from '@/core/values/outsideValues';
import { asDay, asFlag, asNumber } from '@/core/values/readers';
import { type Ask, type Bodies, pathsIn, replay, withMember } from './keptTypes';

// Checks whether operations lose data when a service writes its response in another format than the local back end.

/** Writes a single value in another format. A value to which the format doesn't apply is returned unchanged. */
type Form = (value: unknown) => unknown;

const ofNumbers =
  (write: (number: number) => unknown): Form =>
  value =>
    typeof value === 'number' && value !== 0 ? write(value) : value;
const ofFlags =
  (yes: unknown, no: unknown): Form =>
  value =>
    typeof value === 'boolean' ? (value ? yes : no) : value;
const ofMoments =
  (write: (moment: Date) => unknown): Form =>
  value =>
    typeof value === 'string' && /^\d{4}-\d\d-\d\dT[\d:.]+Z$/.test(value) ? write(new Date(value)) : value;

const forms: Record<string, Form> = {
  'numbers as texts': ofNumbers(String),
  // Whole numbers below a million are written without a separator, because a single separator would be read as the
  // decimal point.
  'numbers as the market writes them': ofNumbers(number =>
    Number.isInteger(number) && Math.abs(number) < 1e6 ? `${number}` : countryPriceFormatter(number),
  ),
  'ids as numbers': value =>
    typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value,
  'flags as numbers': ofFlags(1, 0),
  'flags as letters': ofFlags('Y', 'N'),
  'days as mails have them': ofMoments(moment => moment.toUTCString()),
  'days as stamps': ofMoments(moment => moment.getTime()),
  'days as stamps in seconds': ofMoments(moment => String(Math.floor(moment.getTime() / 1000))),
  'days with the name of their month': value =>
    typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value)
      ? new Date(value).toUTCString().slice(5, 16)
      : value,
};

function written(value: unknown, form: Form): unknown {
  if (Array.isArray(value)) return value.map(entry => written(entry, form));
  if (!isRecord(value)) return form(value);
  if (Object.keys(value).length === 0) return value; // an object without members, such as a file
  const members = Object.entries(value).map(([name, member]) => [name, written(member, form)]);
  return { ...Object.fromEntries(members), noted_elsewhere: 'too' };
}

/**
 * Converts a value for comparison, so that the same value is equal in all formats. Times are compared to the second.
 */
function meaning(value: unknown): unknown {
  const day = asDay(value);
  if (day !== undefined) return Math.floor(new Date(day).getTime() / 1000);
  const flag = asFlag(value);
  return flag === undefined ? (asNumber(value) ?? value ?? undefined) : Number(flag);
}

/** Returns the members of a result that are missing in another result or have another meaning there. */
function lostMembers(sample: unknown, value: unknown, name = 'data'): string[] {
  if (Array.isArray(sample)) {
    return sample.flatMap((entry, at) => lostMembers(entry, memberOf(value, String(at)), name));
  }
  if (isRecord(sample))
    return Object.keys(sample).flatMap(each => lostMembers(sample[each], memberOf(value, each), each));
  return String(sample) === String(value) || meaning(sample) === meaning(value) ? [] : [name];
}

/** Fields that identify a row. The app leaves out rows that lack them. */
const isNamedBy = /^(\w*id|\w+Id|code|type|app)$/;

function rowsIn(value: unknown): number {
  const members = Array.isArray(value) || isRecord(value) ? Object.values(value) : [];
  return members.reduce<number>(
    (rows, member) => rows + rowsIn(member),
    Array.isArray(value) ? value.length : 0,
  );
}

/** Returns the paths of the members that a service may leave out of a row. */
const mayLack = (body: unknown) =>
  pathsIn(body).filter(path => {
    const name = path.at(-1) ?? '0';
    const isInRow = path.includes('0') && name !== '0' && !isNamedBy.test(name);
    return isInRow && !Array.isArray(path.reduce<unknown>(memberOf, body));
  });

/**
 * Replays the responses in other formats that services use, and returns the data that the app then can't read, as
 * "format: member".
 */
export async function lostInOtherForms(ask: Ask, bodies: Bodies, exceptions: string[]): Promise<string[]> {
  const sample = await replay(ask, bodies);
  const lost = new Set<string>();
  for (const [kind, form] of Object.entries(forms)) {
    const others: Bodies = new Map([...bodies].map(([asked, body]) => [asked, written(body, form)]));
    for (const name of lostMembers(sample, await replay(ask, others))) lost.add(`${kind}: ${name}`);
  }
  for (const [asked, body] of bodies) {
    for (const path of mayLack(body)) {
      const others = new Map(bodies).set(asked, withMember(body, path, undefined));
      if (rowsIn(await replay(ask, others)) < rowsIn(sample)) lost.add(`the row without: ${path.at(-1)}`);
    }
  }
  return [...lost].filter(entry => !exceptions.some(end => entry.endsWith(end)));
}
