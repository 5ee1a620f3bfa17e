const { createHash } = require('node:crypto');
const { existsSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Deployment settings are built into the bundle, so they must be part of the cache key. Otherwise a build could contain
// the URLs and keys of an earlier one.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings.sort())).digest('hex');

// Runs each module when it is first used instead of at the start of the app.
const transformOptions = config.transformer.getTransformOptions;
config.transformer.getTransformOptions = async (...build) => {
  const { transform, ...others } = await transformOptions(...build);
  return { ...others, transform: { ...transform, inlineRequires: true } };
};

// Set by the browser build: a folder with icon fonts and name tables that are reduced to the icons used in the code.
const cutIcons = process.env.CUT_ICONS;
const wholeIcons = './vendor/react-native-vector-icons/';

/** Returns the path of the app's own replacement for a library's file, if there is one. */
function findOwnForm(name) {
  if (name === '../fork/getStateFromPath') return path.join(__dirname, 'scripts/fittingRoutes.js');
  const cut =
    cutIcons && name.startsWith(wholeIcons) && path.join(__dirname, cutIcons, name.slice(wholeIcons.length));
  return cut && existsSync(cut) ? cut : undefined;
}
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, findOwnForm(name) ?? name, platform);
if (cutIcons) config.transformer.asyncRequireModulePath = path.join(__dirname, 'scripts/lazyImport.js');

module.exports = config;
