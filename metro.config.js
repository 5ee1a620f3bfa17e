const { createHash } = require('node:crypto');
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

module.exports = config;
