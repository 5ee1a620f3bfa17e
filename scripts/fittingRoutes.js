// Replaces the router's function that finds the screen for a path. The original function builds a pattern for each
// route at every call, and each call took a twelfth of the app's start time on a phone. So the replacement calls the
// original with only those routes that can match the path.
const { getStateFromPath } = require('expo-router/build/fork/getStateFromPath');

/**
 * Tells whether a route can match the path. The path must contain all fixed parts of the route. Groups such as "(tabs)"
 * may be missing from it, and parameters can have any value.
 */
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
  // The router ignores line breaks and a blank at the end, and reads a backslash as a slash.
  const parts = ['', ...path.replace(/[\t\n\r]/g, '').split(/[/\\?# ]/)];
  return getStateFromPath(path, { ...config, screens: fittingScreens(config.screens, parts) }, segments);
};
