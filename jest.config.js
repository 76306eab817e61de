// a phone whose clocks change, in another zone than the platform
process.env.TZ = 'Europe/Berlin';

const [untouched, ...others] = require('jest-expo/jest-preset').transformIgnorePatterns;

const app = {
  preset: 'jest-expo',
  // packages that come as modules only
  transformIgnorePatterns: [untouched.replace('(?!(', '(?!(@noble|'), ...others],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};

/** It runs on Node.js, without the phones' replacements for what Node.js has. */
const platform = {
  testEnvironment: 'node',
  testMatch: ['<rootDir>/platform/**/*.test.ts'],
};

// a busy machine may take long to load what a test is the first to use
module.exports = { projects: [app, platform], testTimeout: 60_000 };
