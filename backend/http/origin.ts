import { type Context } from 'hono';

/** Returns the scheme, host and port with which the caller has reached this server, such as "http://localhost:4010". */
export function publicOrigin(c: Context): string {
  const scheme = c.req.header('x-forwarded-proto') ?? 'http';
  return `${scheme}://${c.req.header('host') ?? new URL(c.req.url).host}`;
}
