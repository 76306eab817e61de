const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed files keep what the build was given, so each kind of build caches its own: else old
// settings stay, and the development pages reach a production build. Where the project lies says nothing:
// a second checkout builds from the same cache.
const { _internal, ...app } = getConfig(__dirname).exp;
const given = JSON.stringify([app, process.env.EXPO_PUBLIC_DEVELOPMENT]);
config.cacheVersion = createHash('sha1').update(given).digest('hex');

// The same as babel.config.js does for imports, for packages that came with theirs translated to require().
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
