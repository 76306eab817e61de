const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed files keep the value of EXPO_PUBLIC_DEVELOPMENT, so both kinds of builds cache their own:
// else the development pages would reach a production build.
config.cacheVersion = `${config.cacheVersion}/${process.env.EXPO_PUBLIC_DEVELOPMENT ?? ''}`;

// A module runs when something of it is first used, not when a file that imports it loads.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const options = await getTransformOptions(...given);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
