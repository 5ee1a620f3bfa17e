// npm run bench [subject …]: how fast the app feels, in figures. It judges nothing.
import { bundleForAndroid } from './androidBundle.mjs';
import { findChromium } from './chromium.mjs';
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildForBrowser, buildGallery } from './webBuild.mjs';

installPackages();
const env = { ...environment({ forceLocal: true }), CHROMIUM: findChromium() };
/** One empty page on the same libraries: what the app is measured against. It outlives changes of the app. */
const emptyApp = { ...env, APP_ROOT: 'e2e/bench/emptyApp' };

async function built(work) {
  const result = await work;
  if (result.code === 0) return result;
  console.error(result.output);
  process.exit(1);
}

console.log('Building what has changed …');
await built(buildForBrowser(env, { quiet: true }));
await built(buildGallery(env, { quiet: true }));
await built(buildForBrowser(emptyApp, { quiet: true, folder: '.cache/emptyApp', sources: [] }));
const android = await built(bundleForAndroid(env));
const emptyAndroid = await built(
  bundleForAndroid(emptyApp, { folder: '.cache/emptyAndroidApp', sources: [] }),
);

const measured = await run('tsx', ['e2e/bench/run.ts', ...process.argv.slice(2)], {
  env: { ...env, ANDROID_BYTES: android.bytes, EMPTY_ANDROID_BYTES: emptyAndroid.bytes },
});
process.exit(measured.code);
