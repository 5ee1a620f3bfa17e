// npm run gallery: every shared widget in its states, on pages of their own, outside the app.
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';

installPackages();
const env = { ...environment({ forceLocal: true }), APP_ROOT: 'gallery' };
const folder = '.cache/gallery';
const built = await run('expo', ['export', '--platform', 'web', '--output-dir', folder], { env });
if (built.code !== 0) process.exit(1);
const server = await run('tsx', ['backend/server.ts'], { env: { ...env, WEB_ROOT: folder } });
process.exit(server.code);
