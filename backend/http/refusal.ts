import { HTTPException } from 'hono/http-exception';

type RefusalStatus = 400 | 401 | 403 | 404 | 405 | 409;

/** Ends the request with a clear answer; the frame writes the reason to the console, too. */
export function refuse(status: RefusalStatus, reason: string): never {
  throw new HTTPException(status, { message: reason });
}
