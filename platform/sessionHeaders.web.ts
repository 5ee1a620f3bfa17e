/** Headers by name. Those that are null aren't sent. */
export type WantedHeaders = Record<string, string | null>;

// Browsers don't let a page set these headers or read "Set-Cookie". The back end therefore also accepts and sends them
// under names of the app's own.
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
