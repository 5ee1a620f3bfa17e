// Bundles the app for Android and compiles it to the bytecode that phones run.
import { readdirSync, statSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';
import { keptBuild } from './keptBuild.mjs';
import { run } from './run.mjs';

export async function bundleForAndroid(env, { folder = '.cache/android', sources } = {}) {
  const result = await keptBuild({ folder, env, sources }, () => {
    console.log('Building the Android bundle. This takes a minute or two …');
    return run('expo', ['export', '--platform', 'android', '--output-dir', folder], { env, quiet: true });
  });
  if (result.code !== 0) return result;
  const bytecode = readdirSync(path.join(root, folder), { recursive: true }).filter(name =>
    name.endsWith('.hbc'),
  );
  if (bytecode.length === 0) return { code: 1, output: 'The Android bundle contains no Hermes bytecode.' };
  const bytes = bytecode.reduce((sum, name) => sum + statSync(path.join(root, folder, name)).size, 0);
  return { ...result, bytes };
}
