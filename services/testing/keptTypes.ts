import { type AxiosResponse } from 'axios';
import { axiosInstance } from '@/core/http/client';
import { isRecord, kindOf, memberOf } from '@/core/values/outsideValues';
import { isUnreadable } from '@/core/values/readers';

// Whether operations give what their types say when a service answers otherwise than the local back end does.

export type Ask = () => Promise<unknown>;
/** The bodies of an operation's answers, by what was asked. */
export type Bodies = Map<string, unknown>;

const question = ({ method, url, data }: AxiosResponse['config']) => `${method} ${url} ${data}`;

/** Asks, and keeps what was answered. */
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

/** Asks again, and answers with those bodies. Without `data` the result is one that hands on what came, or a failure. */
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

/** Every member of a body, at any depth. Of a list its first entry speaks for all. */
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

/** The members of a result that have another type than in the sample, by their names. */
function changedTypes(sample: unknown, value: unknown, name = 'data'): string[] {
  if (sample === undefined || sample === null || value === undefined || isUnreadable(value)) return [];
  if (kindOf(sample) !== kindOf(value)) return [name];
  if (Array.isArray(sample) && Array.isArray(value)) {
    return sample.length === 0 ? [] : value.flatMap(entry => changedTypes(sample[0], entry, name));
  }
  if (!isRecord(sample)) return [];
  return Object.keys(sample).flatMap(each => changedTypes(sample[each], memberOf(value, each), each));
}

/** What of the result has another type once one member of an answer has: "member: what has changed". */
export async function brokenPromises(ask: Ask, bodies: Bodies, free: string[]): Promise<string[]> {
  const sample = await replay(ask, bodies);
  const broken = new Set<string>();
  for (const [asked, body] of bodies) {
    for (const path of pathsIn(body)) {
      const changed = async (other: unknown) =>
        changedTypes(sample, await replay(ask, new Map(bodies).set(asked, withMember(body, path, other))));
      // Whatever is read never gives null: the app doesn't know this one, and hands it on as it came.
      if ((await changed(null)).length > 0) continue;
      for (const other of otherThan(path.reduce<unknown>(memberOf, body))) {
        for (const name of await changed(other)) {
          if (!free.includes(name)) broken.add(`${path.join('.')} as ${JSON.stringify(other)}: ${name}`);
        }
      }
    }
  }
  return [...broken];
}
