import { serve } from '@hono/node-server';
import { type Hono } from 'hono';
import { type AddressInfo } from 'node:net';

type Place = {
  port: number;
  host?: string;
  /** True to fail if the port is taken. Otherwise, the next free port is used. */
  isFixed?: boolean;
};

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

/**
 * Starts a server for the back end. With port 0, the system chooses a free port. `close` also ends open connections.
 */
export async function listen(app: Hono, { port, host = '127.0.0.1', isFixed = false }: Place) {
  const start = (wanted: number) =>
    new Promise<{ port: number; close: () => Promise<void> }>((resolve, reject) => {
      const server = serve({ fetch: app.fetch, port: wanted, hostname: host }, (info: AddressInfo) =>
        resolve({
          port: info.port,
          close: () =>
            new Promise(closed => {
              server.close(() => closed());
              if ('closeAllConnections' in server) server.closeAllConnections();
            }),
        }),
      );
      server.once('error', reject);
    });

  for (let wanted = port; ; wanted += 1) {
    try {
      const { port: taken, close } = await start(wanted);
      // Not "localhost": Playwright would ask the DNS server for its IPv6 address, and wait for seconds if the answer gets
      // lost.
      return { port: taken, origin: `http://127.0.0.1:${taken}`, close };
    } catch (error) {
      if (isFixed || !isTaken(error)) throw error;
    }
  }
}
