// Reuses an existing build until a file or setting that goes into it changes.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';

const tools = [
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'scripts/fittingRoutes.js',
  'scripts/paperMappings.js',
];
const layers = ['shell', 'features', 'widgets', 'services', 'core', 'i18n', 'platform'];

const appSources = [...layers, 'assets', 'deployment', 'public'];

/** Lists the files below a folder, without tests. */
function* filesBelow(place) {
  if (!existsSync(place)) return;
  if (path.extname(place) && !place.endsWith(path.sep)) return yield place;
  for (const entry of readdirSync(place, { withFileTypes: true })) {
    const at = path.join(place, entry.name);
    if (entry.isDirectory()) yield* filesBelow(at + path.sep);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield at;
  }
}

function fingerprint(env, sources) {
  const hash = createHash('sha256');
  const places = [env.APP_ROOT ?? 'routes', ...tools, ...sources];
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

/**
 * Runs `build`, which fills `folder`, unless the folder already contains the result of the same sources and settings.
 * Returns the result of `build`; code 0 means that the folder is up to date.
 */
export async function keptBuild({ folder, env, sources = appSources }, build) {
  const target = path.join(root, folder);
  const stamp = path.join(target, '.built');
  const wanted = fingerprint(env, sources);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return { code: 0, output: '' };

  rmSync(target, { recursive: true, force: true });
  const result = await build();
  if (result.code === 0) writeFileSync(stamp, wanted);
  return result;
}
