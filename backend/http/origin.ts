import { type Context } from 'hono';

/** The address under which the caller reached this server, without a "/" at its end. */
export function publicOrigin(c: Context): string {
  const scheme = c.req.header('x-forwarded-proto') ?? 'http';
  return `${scheme}://${c.req.header('host') ?? new URL(c.req.url).host}`;
}
