import { type Context } from 'hono';

// In a browser, scripts can't set the headers Cookie, Origin and User-Agent, or read Set-Cookie. The app therefore uses
// these names instead.
export const carried = {
  cookie: 'x-app-cookie',
  origin: 'x-app-origin',
  'user-agent': 'x-app-user-agent',
  'set-cookie': 'x-app-set-cookie',
} as const;

/**
 * Returns a header that the app has set. In a browser, the app sends it under an "x-app-…" name. If the request
 * contains any such name, the browser's own cookies and origin are ignored.
 */
export function appHeader(c: Context, name: 'cookie' | 'origin' | 'user-agent'): string | undefined {
  const own = c.req.header(carried[name]);
  if (own !== undefined) return own;
  const carriesItsOwn = Object.values(carried).some(other => c.req.header(other) !== undefined);
  return carriesItsOwn ? undefined : c.req.header(name);
}

export function setAppCookie(c: Context, cookie: string) {
  c.header('Set-Cookie', cookie);
  c.header(carried['set-cookie'], cookie);
}

export const allowedHeaders = [
  'authorization',
  'content-type',
  'idtoken',
  'user-app',
  'x-amz-target',
  'x-api-cog',
  'x-api-key',
  carried.cookie,
  carried.origin,
  carried['user-agent'],
];
