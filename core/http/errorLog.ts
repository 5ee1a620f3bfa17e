import axios, { type AxiosError } from 'axios';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { deployment } from '@/platform/deployment';
import { COMMON_MASTERS_URL, ZEP_ENQUIRIES_URL } from './paths';

export type LogUploadRecord = { message: string; streamName: string };

/** Sends a record and forgets it: a log that can't be sent is lost. */
export function uploadLogsViaZepApi(record: LogUploadRecord): void {
  axios
    .post(deployment.LOG_ENDPOINT_URL, record, { headers: { 'x-api-key': deployment.LOG_API_KEY } })
    .catch(() => {});
}

export async function cloudWatchLogger(streamName: unknown, data: unknown): Promise<void> {
  uploadLogsViaZepApi({ message: asText(data), streamName: asText(streamName) });
}

const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** Logs a failure: a record with an error status, or with none. Never fails itself. */
export async function logCloudWatchError(
  streamName: string,
  record: { status?: number; [member: string]: unknown },
): Promise<void> {
  try {
    if (!record.status || record.status >= 400) await cloudWatchLogger(streamName, record);
  } catch {
    // A record that can't be written as text is lost like one that can't be sent.
  }
}

// What these operations send and answer are the keys to a session.
const tokenOperations = [
  COMMON_MASTERS_URL.GET_COOKIE_URL,
  COMMON_MASTERS_URL.GENERATE_TOKEN,
  ZEP_ENQUIRIES_URL.COGNITO_LOGIN_URL,
  ZEP_ENQUIRIES_URL.CHANGE_TOKEN_DETAILS,
];

/** What is logged of a failed request. It holds no credentials. */
export function httpFailureRecord({ config, response }: AxiosError, startedAt: number | undefined) {
  const isSecret = tokenOperations.some(path => config?.url?.includes(path));
  return {
    method: config?.method?.toUpperCase(),
    url: response?.config.url,
    requestBody: isSecret ? undefined : withoutCodes(config?.data),
    responseData: isSecret ? undefined : withoutCodes(response?.data),
    responseHeaders: Object.fromEntries(
      Object.entries(response?.headers ?? {}).filter(([name]) => !/set-cookie$/i.test(name)),
    ),
    status: response?.status,
    timeTaken: startedAt === undefined ? undefined : `${Date.now() - startedAt}ms`,
    createdAt: formatDateTimeTimezone(undefined, 'YYYY-MM-DDTHH:mm:ssZ'),
    type: 'http',
    platform: 'android',
  };
}

/** A body, sent as text or received as a record, without one-time passwords. */
function withoutCodes(body: unknown): unknown {
  const drop = (name: string, value: unknown) => (name === 'otp' ? undefined : value);
  try {
    return typeof body === 'string'
      ? JSON.stringify(JSON.parse(body), drop)
      : JSON.parse(JSON.stringify(body, drop));
  } catch {
    return body; // no JSON: a page, a form
  }
}
