import { type Context } from 'hono';

// Names under which the app sends and reads some headers in a browser, because scripts there can't set Cookie, Origin
// or User-Agent, nor read Set-Cookie.
export const carried = {
  cookie: 'x-app-cookie',
  origin: 'x-app-origin',
  'user-agent': 'x-app-user-agent',
  'set-cookie': 'x-app-set-cookie',
} as const;

/**
 * Returns the value that the app has sent for a header. If the app sends any "x-app-…" header, the browser's own
 * cookies and origin are ignored.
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
