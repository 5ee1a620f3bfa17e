// npm run bench: how fast the app feels, in figures. It judges nothing.
import { findChromium } from './chromium.mjs';
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildForBrowser } from './webBuild.mjs';

installPackages();
const env = { ...environment({ forceLocal: true }), CHROMIUM: findChromium() };
const built = await buildForBrowser(env, { quiet: true });
if (built.code !== 0) {
  console.error(built.output);
  process.exit(1);
}
const measured = await run('tsx', ['e2e/bench.ts'], { env });
process.exit(measured.code);
