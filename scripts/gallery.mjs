// npm run gallery: shows every shared widget in all its states, outside the app.
import { installPackages } from './install.mjs';
import { orExit, run } from './run.mjs';
import { environment } from './settings.mjs';
import { buildGallery, galleryFolder } from './webBuild.mjs';

installPackages();
const env = environment();
await orExit(buildGallery(env, { quiet: true }));
await orExit(run('tsx', ['backend/server.ts'], { env: { ...env, WEB_ROOT: galleryFolder } }));
