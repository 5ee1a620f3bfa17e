/** Headers by name. Those that are null aren't sent. */
export type WantedHeaders = Record<string, string | null>;

/**
 * Returns the headers under names that the app can send. On a phone, these are the usual names, while a browser needs
 * others.
 */
export function sendableHeaders(headers: WantedHeaders): WantedHeaders {
  return headers;
}

/**
 * Returns the first cookie that a response sets, with its attributes. The phone joins all cookies with commas. Cookies'
 * dates contain commas, too, so a new cookie starts only where a name and "=" follow the comma.
 */
export function readSessionCookie(headers: Record<string, unknown>): string | undefined {
  const cookies = headers['set-cookie'];
  const joined: unknown = Array.isArray(cookies) ? cookies[0] : cookies;
  return typeof joined === 'string' ? joined.split(/, (?=[^\s;,=]+=)/)[0] : undefined;
}
