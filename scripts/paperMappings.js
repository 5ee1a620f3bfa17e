// Where react-native-paper keeps what can be imported from it. Its own list lacks the themes, and for one name that
// isn't listed the bundle gets the whole library.
const listed = require('react-native-paper/lib/mappings.json');

const theme = name => ({ path: 'lib/module/styles/themes', name });
const themes = { MD3LightTheme: theme('MD3LightTheme'), MD3DarkTheme: theme('MD3DarkTheme') };

module.exports = { ...listed, mappings: { ...listed.mappings, ...themes } };
