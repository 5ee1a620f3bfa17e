/** Headers by name. Those that are null aren't sent. */
export type WantedHeaders = Record<string, string | null>;

/** Returns the headers under names that the device lets an app send. On a phone, these are the usual names. */
export function sendableHeaders(headers: WantedHeaders): WantedHeaders {
  return headers;
}

/**
 * Returns the first cookie that a response sets, with its attributes. The device joins all cookies with commas, which
 * also occur in their dates.
 */
export function readSessionCookie(headers: Record<string, unknown>): string | undefined {
  const cookies = headers['set-cookie'];
  const joined: unknown = Array.isArray(cookies) ? cookies[0] : cookies;
  return typeof joined === 'string' ? joined.split(/, (?=[^\s;,=]+=)/)[0] : undefined;
}
