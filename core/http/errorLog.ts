import axios, { type AxiosError } from 'axios';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { isRecord, memberOf } from '@/core/values/outsideValues';
import { deployment } from '@/platform/deployment';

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

/** What is logged of a failed request: no credentials, and nothing of the customer's but which fields there were. */
export function httpFailureRecord({ config, response }: AxiosError, startedAt: number | undefined) {
  return {
    method: config?.method?.toUpperCase(),
    url: response && withoutValues(response.config.url ?? ''),
    requestBody: fieldNames(config?.data),
    responseData: {
      fields: fieldNames(response?.data),
      error: memberOf(response?.data, 'error'),
      message: memberOf(response?.data, 'message'),
    },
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

/**
 * An address whose query names its values, but doesn't tell them. What follows that of the consents is the customer's key,
 * which may be their number.
 */
function withoutValues(address: string): string {
  const consents = getValueFromGrowthBook('CONSENT_URL');
  return consents && address.startsWith(consents) ? consents : address.replace(/=[^&#]*/g, '=');
}

/** The names of a body's fields. A request's body has become text by now. */
function fieldNames(body: unknown): string[] | undefined {
  try {
    const record: unknown = typeof body === 'string' ? JSON.parse(body) : body;
    return isRecord(record) ? Object.keys(record) : undefined;
  } catch {
    return undefined; // a page, a form
  }
}
