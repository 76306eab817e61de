// a time zone with daylight saving time that differs from the platform's
process.env.TZ = 'Europe/Berlin';

const [ignored, ...others] = require('jest-expo/jest-preset').transformIgnorePatterns;

const app = {
  preset: 'jest-expo',
  // also transforms packages that are published as ES modules only
  transformIgnorePatterns: [
    ignored.replace('(?!(', '(?!(@noble|stringify-entities|character-entities|'),
    ...others,
  ],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@react-native-community/netinfo$': '@react-native-community/netinfo/jest/netinfo-mock.js',
  },
};

/** Tests of the local platform run in plain Node.js, without React Native's polyfills. */
const platform = {
  testEnvironment: 'node',
  testMatch: ['<rootDir>/platform/**/*.test.ts'],
};

// loading modules for the first time can take long on a busy machine
module.exports = { projects: [app, platform], testTimeout: 60_000 };
