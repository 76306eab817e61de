const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed files keep what the build was given, so each kind of build caches its own: else old
// settings stay, and the development pages reach a production build.
const given = JSON.stringify([getConfig(__dirname).exp, process.env.EXPO_PUBLIC_DEVELOPMENT]);
config.cacheVersion = createHash('sha1').update(given).digest('hex');

module.exports = config;
