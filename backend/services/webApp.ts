import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import path from 'node:path';

/**
 * Serves the exported web build. All paths that aren't files return the app's page, which then shows the screen for
 * this path.
 */
export function webApp(folder: string): Hono {
  const root = path.resolve(folder);
  const isFile = /^\/(_expo|assets)\//;
  return new Hono()
    .get('*', serveStatic({ root }))
    .get('*', async (c, next) =>
      isFile.test(c.req.path) ? next() : serveStatic({ root, path: 'index.html' })(c, next),
    );
}
