// What the bundles leave out: the browser needs no copy of an animation's code for the phone's UI thread, and nobody
// needs the components of a library that no screen imports.
module.exports = api => {
  const isForBrowser = api.caller(caller => caller?.platform === 'web');
  const worklets = [
    'react-native-worklets/plugin',
    { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
  ];
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isForBrowser ? [worklets] : [],
    env: {
      production: {
        plugins: [['react-native-paper/babel', { mappings: require.resolve('./scripts/paperMappings') }]],
      },
    },
  };
};
