// Changes the built HTML file so that the browser immediately starts to load all files that the app's first page needs,
// and no others.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';
import { root } from './install.mjs';

const textFonts = 'assets/assets/fonts';

/** Lists the URLs that the app requests as soon as its scripts run. */
function firstRequests(folder, env) {
  const files = ['.env', '.env.local'].map(name => path.join(root, name)).filter(existsSync);
  const settings = Object.assign({}, ...files.map(file => parseEnv(readFileSync(file, 'utf8'))), env);
  const flags = `${settings.EXPO_PUBLIC_GROWTHBOOK_API_HOST}/api/features/${settings.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY}`;
  const texts = `${settings.EXPO_PUBLIC_TRANSLATION_HOST}/production/indonesia/translation.json`;
  const fonts = readdirSync(path.join(root, folder, textFonts)).map(name => `/${textFonts}/${name}`);
  return [...[flags, texts].map(address => ['fetch', address]), ...fonts.map(address => ['font', address])];
}

export function hastenFirstPage(folder, env) {
  const file = path.join(root, folder, 'index.html');
  const preloads = env.APP_ROOT
    ? []
    : firstRequests(folder, env).map(
        ([kind, address]) => `<link rel="preload" as="${kind}" href="${address}" crossorigin>`,
      );
  const page = readFileSync(file, 'utf8')
    // Keep the browser from loading the script with the code that only lazy scripts share. lazyImport.js loads this
    // script together with the first lazy one.
    .replace(
      /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
      '<meta name="shared-script" content="$1">',
    )
    .replace('</head>', `${preloads.join('')}</head>`);
  writeFileSync(file, page);
}
