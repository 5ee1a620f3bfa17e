// Both React Native and react-native-worklets need their own resolver, but Jest takes only one: choose by package.
const native = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

module.exports = (request, options) =>
  request.includes('react-native-worklets') || options.basedir.includes('react-native-worklets')
    ? worklets(request, options)
    : native(request, options);
