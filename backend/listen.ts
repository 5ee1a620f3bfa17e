import { serve } from '@hono/node-server';
import { type Hono } from 'hono';
import { type AddressInfo } from 'node:net';

type Place = {
  port: number;
  host?: string;
  /** Whether to fail if the port is taken, instead of trying the next port. */
  isFixed?: boolean;
};

const isTaken = (error: unknown) => error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';

/** Serves the app. Port 0 takes any free port. `close` also ends open connections. */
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
      return { port: taken, origin: `http://localhost:${taken}`, close };
    } catch (error) {
      if (isFixed || !isTaken(error)) throw error;
    }
  }
}
