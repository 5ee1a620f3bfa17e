import { AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { recordToasts } from '@/backend/toasts';
import { axiosInstance } from '@/core/http/client';
import { growthBookClient } from '@/core/settings/flagClient';

type SentRequest = {
  method: string;
  /** The path, starting with the service's name: "/masters/events?status=1" */
  path: string;
  body: unknown;
};

type Answer = {
  status?: number;
  body: unknown;
};

export const cancelled = Symbol('cancelled');

/** The requests that the test's operations have sent. */
export const sent: SentRequest[] = [];

/** Sets the responses to all requests of `axiosInstance`. */
export function answer(reply: (request: SentRequest) => Answer | typeof cancelled | Promise<Answer>) {
  sent.length = 0;
  recordToasts();
  axiosInstance.defaults.adapter = async config => {
    const request = {
      method: config.method ?? '',
      path: config.url ?? '',
      body: typeof config.data === 'string' ? JSON.parse(config.data) : config.data,
    };
    sent.push(request);
    const given = await reply(request);
    if (given === cancelled) throw new CanceledError();
    return respond(config, given);
  };
}

function respond(config: InternalAxiosRequestConfig, { status = 200, body }: Answer) {
  const response = { status, statusText: '', headers: {}, config, data: body };
  if (status < 300) return response;
  throw new AxiosError(`Request failed with status code ${status}`, undefined, config, undefined, response);
}

/** Sets the flags and settings. The base URLs of the services are always included. */
export function configure(features: Record<string, unknown> = {}) {
  const BASE_URL = {
    zepEnquiries: '/enquiries',
    zepFollowup: '/followups',
    commonMaster: '/masters',
    dynamoDb: '/records',
    cms: '/content',
  };
  const values = Object.entries({ BASE_URL, ...features });
  return growthBookClient.setPayload({
    features: Object.fromEntries(values.map(([key, defaultValue]) => [key, { defaultValue }])),
  });
}
