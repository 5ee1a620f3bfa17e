import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import path from 'node:path';

/** Serves the exported browser version. Any path that isn't one of its files opens the app at that screen. */
export function webApp(folder: string): Hono {
  const root = path.resolve(folder);
  const isFile = /^\/(_expo|assets)\//;
  return new Hono()
    .get('*', serveStatic({ root, precompressed: true }))
    .get('*', async (c, next) =>
      isFile.test(c.req.path) ? next() : serveStatic({ root, path: 'index.html' })(c, next),
    );
}
