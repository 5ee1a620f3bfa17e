// Metro would do without this file; the Android preset of the screen tests doesn't.
module.exports = api => {
  api.cache(true);
  return { presets: ['babel-preset-expo'] };
};
