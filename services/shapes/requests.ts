import { type AxiosRequestConfig, type AxiosResponse } from 'axios';
import { axiosInstance, waitingLimit } from '@/core/http/client';
import { type EndpointKey, getUrlFromConfigurations, type ServiceId } from '@/core/http/endpoints';
import { whileItMoves } from '@/core/http/whileItMoves';
import { leadChanges } from '@/core/screen/leadChanges';

/** One call of a back-end service, made from the operation's own arguments. */
export type Request<Args extends unknown[]> = {
  /** The endpoint's name, which fixed failure texts quote. */
  key: string;
  /** Changes or sends something: when sign-out cancels it, it must not pass for done. */
  changes: boolean;
  /** Resolves to nothing when it was cancelled. */
  send(...args: Args): Promise<AxiosResponse<unknown> | undefined>;
};

type From<Args extends unknown[], Part> = (...args: Args) => Part;

function request<Service extends ServiceId, Args extends unknown[]>(
  method: string,
  changes: boolean,
  service: Service,
  key: EndpointKey<Service>,
  parts: {
    body?: From<Args, unknown>;
    suffix?: From<Args, string>;
    config?: Pick<AxiosRequestConfig, keyof typeof waitingLimit | 'outlivesSession'>;
  },
): Request<Args> {
  return {
    key: String(key),
    changes,
    send: (...args) =>
      axiosInstance.request({
        method,
        url: getUrlFromConfigurations(service, key, parts.suffix?.(...args)),
        data: parts.body?.(...args),
        ...parts.config,
      }),
  };
}

export function get<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  suffix?: From<Args, string>,
) {
  return request('GET', false, service, key, { suffix, config: waitingLimit });
}

/** For what is so long that it may take its time on a slow connection. What stands still counts as cancelled. */
export function getLongList<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  suffix?: From<Args, string>,
): Request<Args> {
  return {
    key: String(key),
    changes: false,
    send: (...args) =>
      whileItMoves((signal, moves) =>
        axiosInstance.get(getUrlFromConfigurations(service, key, suffix?.(...args)), {
          signal,
          onDownloadProgress: moves,
        }),
      ),
  };
}

/** A POST that only reads: the enquiry and follow-up services take their questions as JSON. */
export function read<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  body?: From<Args, unknown>,
) {
  return request('POST', false, service, key, { body, config: waitingLimit });
}

/** A POST that changes or sends something. */
export function write<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  body?: From<Args, unknown>,
  suffix?: From<Args, string>,
) {
  return request('POST', true, service, key, { body, suffix });
}

/** For what would be sent again if its answer were lost: it counts even when the session has ended meanwhile. */
export function lastingWrite<Service extends ServiceId, Args extends unknown[]>(
  service: Service,
  key: EndpointKey<Service>,
  body: From<Args, unknown>,
) {
  return request('POST', true, service, key, { body, config: { outlivesSession: true } });
}
/** For what changes an enquiry or its sale. Without an answer it may have done so all the same. */
export const changingLead = <Args extends unknown[]>(of: Request<Args>): Request<Args> => ({
  ...of,
  async send(...args) {
    try {
      return await of.send(...args);
    } finally {
      leadChanges.change();
    }
  },
});

export function put<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  body: From<Args, unknown>,
  suffix?: From<Args, string>,
) {
  return request('PUT', true, service, key, { body, suffix });
}

export function patch<Service extends ServiceId, Args extends unknown[] = []>(
  service: Service,
  key: EndpointKey<Service>,
  body: From<Args, unknown>,
) {
  return request('PATCH', true, service, key, { body });
}

export function remove<Service extends ServiceId>(service: Service, key: EndpointKey<Service>) {
  return request<Service, []>('DELETE', true, service, key, {});
}

/** The caller's record, sent unchanged. */
export const given = <Body>(record: Body) => record;
export const givenOrEmpty = <Body extends object>(record: Partial<Body> = {}) => record;

type QueryValue = string | number | boolean | undefined;

/** Lists and times keep their "," and ":", which addresses may hold and the services expect. */
const encoded = (value: NonNullable<QueryValue>) =>
  encodeURIComponent(value).replaceAll('%2C', ',').replaceAll('%3A', ':');

/** "?a=1&b=2", in the order given; a value that is absent leaves its name out. */
export function query(values: Record<string, QueryValue>): string {
  const pairs = Object.entries(values).flatMap(([name, value]) =>
    value === undefined ? [] : [`${name}=${encoded(value)}`],
  );
  return `?${pairs.join('&')}`;
}

/** An id as one piece of a path, whatever it holds. */
export const pathPiece = (id: string) => encodeURIComponent(id);
