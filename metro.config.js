const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed files keep the value of EXPO_PUBLIC_DEVELOPMENT, so both kinds of builds cache their own:
// else the development pages would reach a production build.
config.cacheVersion = `${config.cacheVersion}/${process.env.EXPO_PUBLIC_DEVELOPMENT ?? ''}`;

module.exports = config;
