import { type AxiosResponse } from 'axios';
import { axiosInstance } from '@/core/http/client';
import { isRecord, kindOf, memberOf } from '@/core/values/outsideValues';
import { isUnreadable } from '@/core/values/readers';

// Checks whether operations return data of their declared type when a service responds differently from the local back
// end.

export type Ask = () => Promise<unknown>;
/** The bodies of an operation's responses, by request. */
export type Bodies = Map<string, unknown>;

const question = ({ method, url, data }: AxiosResponse['config']) => `${method} ${url} ${data}`;

/** Calls an operation and records its responses. */
export async function recording(ask: Ask): Promise<{ result: unknown; bodies: Bodies }> {
  const bodies: Bodies = new Map();
  const { interceptors } = axiosInstance;
  const id = interceptors.response.use(response => {
    bodies.set(question(response.config), structuredClone(response.data));
    return response;
  });
  try {
    return { result: await ask(), bodies };
  } finally {
    interceptors.response.eject(id);
  }
}

/**
 * Calls an operation again, with recorded responses. Returns the result's data, or undefined if the operation has
 * failed or if the data is simply the response as received.
 */
export async function replay(ask: Ask, bodies: Bodies): Promise<unknown> {
  const { adapter } = axiosInstance.defaults;
  const answered = new Set<unknown>();
  axiosInstance.defaults.adapter = async config => {
    const data = structuredClone(bodies.get(question(config)));
    answered.add(data).add(memberOf(data, 'data'));
    return { status: 200, statusText: '', headers: {}, config, data };
  };
  try {
    const result = await ask();
    const data = memberOf(result, 'data');
    return memberOf(result, 'error') || answered.has(data) ? undefined : data;
  } finally {
    axiosInstance.defaults.adapter = adapter;
  }
}

export type Path = string[];

/** Returns the paths of all members of a body, at any depth. Of a list, only the first item is used. */
export function pathsIn(value: unknown, path: Path = []): Path[] {
  const members = Array.isArray(value) ? value.slice(0, 1) : isRecord(value) ? value : {};
  return [path, ...Object.entries(members).flatMap(([name, member]) => pathsIn(member, [...path, name]))];
}

export function withMember(body: unknown, [name, ...rest]: Path, value: unknown): unknown {
  if (name === undefined) return value;
  const member = withMember(memberOf(body, name), rest, value);
  if (Array.isArray(body)) return body.map((entry, at) => (String(at) === name ? member : entry));
  return { ...Object(body), [name]: member };
}

const otherThan = (value: unknown) => [undefined, '', {}, typeof value === 'string' ? 7 : 'seven'];

/** Returns the names of a result's members that have another type than in the sample. */
function changedTypes(sample: unknown, value: unknown, name = 'data'): string[] {
  if (sample === undefined || sample === null || value === undefined || isUnreadable(value)) return [];
  if (kindOf(sample) !== kindOf(value)) return [name];
  if (Array.isArray(sample) && Array.isArray(value)) {
    return sample.length === 0 ? [] : value.flatMap(entry => changedTypes(sample[0], entry, name));
  }
  if (!isRecord(sample)) return [];
  return Object.keys(sample).flatMap(each => changedTypes(sample[each], memberOf(value, each), each));
}

/**
 * Gives each member of a response another type in turn. Returns the members of the result whose type then changes as
 * well, in the form "response member as new value: result member".
 */
export async function brokenPromises(ask: Ask, bodies: Bodies, exceptions: string[]): Promise<string[]> {
  const sample = await replay(ask, bodies);
  const broken = new Set<string>();
  for (const [asked, body] of bodies) {
    for (const path of pathsIn(body)) {
      const changed = async (other: unknown) =>
        changedTypes(sample, await replay(ask, new Map(bodies).set(asked, withMember(body, path, other))));
      // Skip members that the app doesn't read but passes on as received. They are recognised by sending null: readers
      // never return null, so null in the result comes directly from the response.
      if ((await changed(null)).length > 0) continue;
      for (const other of otherThan(path.reduce<unknown>(memberOf, body))) {
        for (const name of await changed(other)) {
          if (!exceptions.includes(name))
            broken.add(`${path.join('.')} as ${JSON.stringify(other)}: ${name}`);
        }
      }
    }
  }
  return [...broken];
}
