// Leaves unneeded code out of the bundles: in browsers, the copies of animation code for a phone's UI thread; in all
// release builds, the components of react-native-paper that no screen imports.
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
