import { HTTPException } from 'hono/http-exception';

type RefusalStatus = 400 | 401 | 403 | 404 | 405 | 409;

/** Ends the request with an error response. `createBackend` also reports the reason, by default on the console. */
export function refuse(status: RefusalStatus, reason: string): never {
  throw new HTTPException(status, { message: reason });
}
