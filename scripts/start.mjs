// npm start: serves the whole app for browsers, together with its local back end.
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildForBrowser } from './webBuild.mjs';

installPackages();
const env = environment();
const built = await buildForBrowser(env, { quiet: true });
if (built.code !== 0) {
  console.error(built.output);
  process.exit(1);
}
const server = await run('tsx', ['backend/server.ts'], { env });
process.exit(server.code);
