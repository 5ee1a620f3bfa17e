import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import path from 'node:path';

/** The exported browser version; every path that is no file of it is a screen of the app. */
export function webApp(folder: string): Hono {
  const root = path.resolve(folder);
  const isFile = /^\/(_expo|assets)\//;
  return new Hono()
    .get('*', serveStatic({ root, precompressed: true }))
    .get('*', async (c, next) =>
      isFile.test(c.req.path) ? next() : serveStatic({ root, path: 'index.html' })(c, next),
    );
}
