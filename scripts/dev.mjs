// npm run dev: as npm start, with live reload. The app comes from Expo's development server on a port of its own.
import { createServer } from 'node:net';
import { installPackages } from './install.mjs';
import { run } from './run.mjs';
import { environment } from './settings.mjs';

const backendPort = process.env.PORT ?? '4010';

const isFree = port =>
  new Promise(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

// The app knows the back end by its port, so another port would leave it alone in the dark.
if (!(await isFree(Number(backendPort)))) {
  console.error(`Port ${backendPort} is taken. Set PORT to another one.`);
  process.exit(1);
}

installPackages();
const env = environment({ origin: `http://localhost:${backendPort}` });
const backend = run('tsx', ['watch', 'backend/server.ts'], {
  env: { ...env, PORT: backendPort, STRICT_PORT: '1', WEB_ROOT: '' },
});
// Expo would serve the sources, with the keys of .env, to the whole network.
const app = run('expo', ['start', '--web', '--localhost'], { env });
const ended = await Promise.race([backend, app]);
process.exit(ended.code);
