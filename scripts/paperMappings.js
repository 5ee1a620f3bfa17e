// Tells the bundler in which file of react-native-paper each import is. The library's own list lacks the themes, and a
// single unlisted import would bundle the whole library.
const listed = require('react-native-paper/lib/mappings.json');

const theme = name => ({ path: 'lib/module/styles/themes', name });
const themes = { MD3LightTheme: theme('MD3LightTheme'), MD3DarkTheme: theme('MD3DarkTheme') };

module.exports = { ...listed, mappings: { ...listed.mappings, ...themes } };
