const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed files contain the build settings, so the cache depends on them. Otherwise, production builds could
// contain old settings or development pages. The project's path is left out, so that checkouts share the cache.
const { _internal, ...app } = getConfig(__dirname).exp;
const buildSettings = JSON.stringify([app, process.env.EXPO_PUBLIC_DEVELOPMENT]);
config.cacheVersion = createHash('sha1').update(buildSettings).digest('hex');

// Like the lazy imports in babel.config.js, for packages that are published with require() calls.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const options = await getTransformOptions(...request);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
