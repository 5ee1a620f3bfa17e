const { createHash } = require('node:crypto');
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

// Replaces a function of the router by the app's own, faster one.
const fittingRoutes = path.join(__dirname, 'scripts/fittingRoutes.js');
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === '../fork/getStateFromPath' ? fittingRoutes : name, platform);

module.exports = config;
