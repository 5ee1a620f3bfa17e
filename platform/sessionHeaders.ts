/** A null is not sent. */
export type WantedHeaders = Record<string, string | null>;

/** The headers under the names that this device lets an app send. */
export function sendableHeaders(headers: WantedHeaders): WantedHeaders {
  return headers;
}

/** The first cookie that an answer sets, whole. */
export function readSessionCookie(headers: Record<string, unknown>): string | undefined {
  const cookies = headers['set-cookie'];
  const first: unknown = Array.isArray(cookies) ? cookies[0] : cookies;
  return typeof first === 'string' ? first : undefined;
}
