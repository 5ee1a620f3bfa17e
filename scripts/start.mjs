// npm start: serves the whole app for browsers, together with its local back end.
import { installPackages } from './install.mjs';
import { orExit, run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildForBrowser } from './webBuild.mjs';

installPackages();
const env = environment();
await orExit(buildForBrowser(env, { quiet: true }));
await orExit(run('tsx', ['backend/server.ts'], { env }));
