// The deployment settings that a command runs with: the developer's own, or the local back end's.
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { root } from './install.mjs';

const prefix = 'EXPO_PUBLIC_';

const isAddress = value => value.startsWith('/');

/** The local settings name addresses by their path alone; `origin` completes them for an app served elsewhere. */
function localSettings(origin) {
  const settings = JSON.parse(readFileSync(path.join(root, 'backend/localSettings.json'), 'utf8'));
  if (!origin) return settings;
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => {
      if (isAddress(value)) return [name, origin + value];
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

/** The environment for a command: as it is when settings are given, else with the local back end's. */
export function environment({ origin, forceLocal = false } = {}) {
  if (settingsAreGiven() && !forceLocal) return process.env;
  return { ...process.env, ...localSettings(origin) };
}
