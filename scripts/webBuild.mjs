// Builds the browser version, but only when something that goes into it has changed.
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';
import { run } from './run.mjs';

const sources = [
  ...['shell', 'features', 'widgets', 'services', 'core', 'i18n', 'platform'],
  ...['assets', 'deployment', 'public', 'app.config.ts', 'babel.config.js', 'package-lock.json'],
];

export const galleryFolder = '.cache/gallery';

function* filesBelow(place) {
  if (!existsSync(place)) return;
  if (path.extname(place) && !place.endsWith(path.sep)) return yield place;
  for (const entry of readdirSync(place, { withFileTypes: true })) {
    const at = path.join(place, entry.name);
    if (entry.isDirectory()) yield* filesBelow(at + path.sep);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield at;
  }
}

function fingerprint(env) {
  const hash = createHash('sha256');
  const places = [env.APP_ROOT ?? 'routes', ...sources];
  for (const file of places.flatMap(source => [...filesBelow(path.join(root, source))]).sort()) {
    hash.update(path.relative(root, file)).update(readFileSync(file));
  }
  for (const name of Object.keys(env)
    .filter(key => key.startsWith('EXPO_PUBLIC_'))
    .sort()) {
    hash.update(name).update(env[name]);
  }
  for (const file of ['.env', '.env.local'].map(name => path.join(root, name)).filter(existsSync)) {
    hash.update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** The PDF renderer runs in a worker, which a browser loads as a file of its own. */
function copyPdfWorker() {
  mkdirSync(path.join(root, 'public'), { recursive: true });
  copyFileSync(
    path.join(root, 'node_modules/pdfjs-dist/legacy/build/pdf.worker.min.mjs'),
    path.join(root, 'public/pdf.worker.min.mjs'),
  );
}

/** Gives whether `folder` holds a current build afterwards. */
export async function buildForBrowser(env, { folder = 'dist', quiet = false } = {}) {
  copyPdfWorker();
  const target = path.join(root, folder);
  const stamp = path.join(target, '.built');
  const wanted = fingerprint(env);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return { code: 0, output: '' };

  rmSync(target, { recursive: true, force: true });
  const result = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], { env, quiet });
  if (result.code === 0) writeFileSync(stamp, wanted);
  return result;
}

/** The pages that show the shared widgets outside the app. */
export const buildGallery = (env, options) =>
  buildForBrowser({ ...env, APP_ROOT: 'gallery' }, { ...options, folder: galleryFolder });
