// Finds the screens of a path, for the router. It builds a pattern of every route that it is given, each time anew, which
// took a twelfth of the app's start on a phone. So it is given only the routes that can fit the path.
const { getStateFromPath } = require('expo-router/build/fork/getStateFromPath');

/** A path has all fixed parts of its route. Groups, as "(tabs)", may be missing, and parameters differ. */
const canFit = (route, parts) => route.split('/').every(part => /^[(:*]/.test(part) || parts.includes(part));

function fittingScreens(screens, parts) {
  const fitting = Object.entries(screens).flatMap(([name, screen]) => {
    if (typeof screen === 'string') return canFit(screen, parts) ? [[name, screen]] : [];
    const inner = fittingScreens(screen.screens, parts);
    const isWanted = Object.keys(inner).length > 0 || parts.includes(screen.path);
    return isWanted ? [[name, { ...screen, screens: inner }]] : [];
  });
  return Object.fromEntries(fitting);
}

exports.getStateFromPath = (path, config, segments) => {
  const parts = ['', ...path.split(/[/?#]/)];
  return getStateFromPath(path, { ...config, screens: fittingScreens(config.screens, parts) }, segments);
};
