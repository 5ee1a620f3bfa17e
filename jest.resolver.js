// React Native and react-native-worklets each need their own resolver, but Jest accepts only one. So this resolver
// chooses between them by package.
const native = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

module.exports = (request, options) =>
  request.includes('react-native-worklets') || options.basedir.includes('react-native-worklets')
    ? worklets(request, options)
    : native(request, options);
