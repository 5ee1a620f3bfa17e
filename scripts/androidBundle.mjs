// Bundles the app for Android and compiles it to the bytecode that phones run.
import { readdirSync, rmSync, statSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';
import { run } from './run.mjs';

const folder = '.cache/android';

export async function bundleForAndroid(env) {
  rmSync(path.join(root, folder), { recursive: true, force: true });
  const result = await run('expo', ['export', '--platform', 'android', '--output-dir', folder], {
    env,
    quiet: true,
  });
  if (result.code !== 0) return result;
  const bytecode = readdirSync(path.join(root, folder), { recursive: true }).find(name =>
    name.endsWith('.hbc'),
  );
  if (!bytecode) return { code: 1, output: 'The Android bundle holds no Hermes bytecode.' };
  return { ...result, bytes: statSync(path.join(root, folder, bytecode)).size };
}
