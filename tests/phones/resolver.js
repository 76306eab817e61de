const resolve = require('@react-native/jest-preset/jest/resolver.js');

/** Prefers the "react-native" entry point of a package, as Metro does. */
const packageFilter = ({ main, ...pkg }) => ({
  ...pkg,
  main: typeof pkg['react-native'] === 'string' ? pkg['react-native'] : main,
});

/** There is no UI thread here, so this package needs its files for browsers. */
const WORKLETS = 'react-native-worklets';

module.exports = (request, options) => {
  const isWorklets = [request, options.basedir].some(place => place.includes(WORKLETS));
  const extensions = options.extensions?.filter(name => !isWorklets || !name.includes('native'));
  return resolve(request, { ...options, extensions, packageFilter });
};
