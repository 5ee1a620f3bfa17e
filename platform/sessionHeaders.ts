/** A null is not sent. */
export type WantedHeaders = Record<string, string | null>;

/** The headers under the names that this device lets an app send. */
export function sendableHeaders(headers: WantedHeaders): WantedHeaders {
  return headers;
}

/** The first cookie that an answer sets, whole. The device joins all of them; their dates have commas, too. */
export function readSessionCookie(headers: Record<string, unknown>): string | undefined {
  const cookies = headers['set-cookie'];
  const joined: unknown = Array.isArray(cookies) ? cookies[0] : cookies;
  return typeof joined === 'string' ? joined.split(/, (?=[^\s;,=]+=)/)[0] : undefined;
}
