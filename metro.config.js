const { createHash } = require('node:crypto');
const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Deployment settings are written into the bundle. Without them in its key, the cache would hand a build the
// addresses and keys of the one before.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// A module runs when something of it is first used, not when the app starts.
const transformOptions = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (...build) => {
  const { transform, ...others } = await transformOptions(...build);
  return { ...others, transform: { ...transform, inlineRequires: true } };
};

// The browser's build sets this: a folder with icon fonts, and tables of their names, cut down to what the code uses.
const cutIcons = process.env.CUT_ICONS;
const wholeIcons = './vendor/react-native-vector-icons/';

/** The app's own form of a library's file. */
function findOwnForm(name) {
  if (name === '../fork/getStateFromPath') return path.join(__dirname, 'scripts/fittingRoutes.js');
  const cut =
    cutIcons && name.startsWith(wholeIcons) && path.join(__dirname, cutIcons, name.slice(wholeIcons.length));
  return cut && existsSync(cut) ? cut : undefined;
}
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, findOwnForm(name) ?? name, platform);
if (cutIcons) config.transformer.asyncRequireModulePath = path.join(__dirname, 'scripts/lateImport.js');

module.exports = config;
