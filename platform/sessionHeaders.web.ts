/** A null is not sent. */
export type WantedHeaders = Record<string, string | null>;

// A page may neither set these headers nor read Set-Cookie; the back end knows them under names of the app's own.
const ownNames: Record<string, string> = {
  cookie: 'x-app-cookie',
  origin: 'x-app-origin',
  'user-agent': 'x-app-user-agent',
};

export function sendableHeaders(headers: WantedHeaders): WantedHeaders {
  return Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [ownNames[name.toLowerCase()] ?? name, value]),
  );
}

export function readSessionCookie(headers: Record<string, unknown>): string | undefined {
  const cookie = headers['x-app-set-cookie'];
  return typeof cookie === 'string' ? cookie : undefined;
}
