// Chooses the deployment settings for a command: the developer's own, or those of the local back end.
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';

const prefix = 'EXPO_PUBLIC_';

const isPath = value => value.startsWith('/');

/**
 * Returns the settings for the local back end. Their URLs are paths on the back end's own server. If the app is served
 * from elsewhere, `origin` is put before them.
 */
function localSettings(origin) {
  const settings = JSON.parse(readFileSync(path.join(root, 'backend/localSettings.json'), 'utf8'));
  if (!origin) return settings;
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => {
      if (isPath(value)) return [name, origin + value];
      if (!value.startsWith('{')) return [name, value];
      const members = Object.entries(JSON.parse(value));
      return [name, JSON.stringify(Object.fromEntries(members.map(([key, at]) => [key, origin + at])))];
    }),
  );
}

function settingsAreGiven() {
  return (
    Object.keys(process.env).some(name => name.startsWith(prefix)) ||
    ['.env', '.env.local'].some(file => existsSync(path.join(root, file)))
  );
}

/** Returns the environment for a command. If no deployment settings are given, it gets those of the local back end. */
export function environment({ origin, forceLocal = false } = {}) {
  if (settingsAreGiven() && !forceLocal) return process.env;
  return { ...process.env, ...localSettings(origin) };
}
