// npm run gallery: shows every shared widget in all its states, outside the app.
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildGallery, galleryFolder } from './webBuild.mjs';

installPackages();
const env = environment({ forceLocal: true });
const built = await buildGallery(env);
if (built.code !== 0) process.exit(1);
const server = await run('tsx', ['backend/server.ts'], { env: { ...env, WEB_ROOT: galleryFolder } });
process.exit(server.code);
