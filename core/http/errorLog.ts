import axios, { type AxiosError } from 'axios';
import { formatDateTimeTimezone } from '@/core/dates/dates';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { isRecord, memberOf } from '@/core/values/outsideValues';
import { deployment } from '@/platform/deployment';

export type LogUploadRecord = { message: string; streamName: string };

/** Sends a log record without waiting for the result. A record that can't be sent is lost. */
export function uploadLogsViaZepApi(record: LogUploadRecord): void {
  axios
    .post(deployment.LOG_ENDPOINT_URL, record, { headers: { 'x-api-key': deployment.LOG_API_KEY } })
    .catch(() => {});
}

export async function cloudWatchLogger(streamName: unknown, data: unknown): Promise<void> {
  uploadLogsViaZepApi({ message: asText(data), streamName: asText(streamName) });
}

const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/** Logs a record if it describes a failure: it has an error status or no status. Never throws. */
export async function logCloudWatchError(
  streamName: string,
  record: { status?: number; [member: string]: unknown },
): Promise<void> {
  try {
    if (!record.status || record.status >= 400) await cloudWatchLogger(streamName, record);
  } catch {
    // Ignore a record that can't be turned into text, because logging must never fail.
  }
}

/**
 * Returns the log record of a failed request. It contains no credentials, and no customer data except the names of the
 * fields.
 */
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
 * Removes the values from a URL's query. In a URL of the consent service, everything after the base URL is removed,
 * because it is the customer's key, which may be their phone number.
 */
function withoutValues(url: string): string {
  const consents = getValueFromGrowthBook('CONSENT_URL');
  return consents && url.startsWith(consents) ? consents : url.replace(/=[^&#]*/g, '=');
}

/**
 * Returns the names of a body's fields. The body of a request is already text at this point, so it has to be parsed.
 */
function fieldNames(body: unknown): string[] | undefined {
  try {
    const record: unknown = typeof body === 'string' ? JSON.parse(body) : body;
    return isRecord(record) ? Object.keys(record) : undefined;
  } catch {
    return undefined; // not JSON, such as an HTML page or form data
  }
}
