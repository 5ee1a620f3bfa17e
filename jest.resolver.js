// Two native presets each want a resolver of their own; requests go to the one that they concern.
const native = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

module.exports = (request, options) =>
  request.includes('react-native-worklets') || options.basedir.includes('react-native-worklets')
    ? worklets(request, options)
    : native(request, options);
