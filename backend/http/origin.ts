import { type Context } from 'hono';

/** Origin under which the caller reached this server, without a "/" at the end. */
export function publicOrigin(c: Context): string {
  const scheme = c.req.header('x-forwarded-proto') ?? 'http';
  return `${scheme}://${c.req.header('host') ?? new URL(c.req.url).host}`;
}
