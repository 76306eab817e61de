// a phone whose clocks change, in another zone than the platform
process.env.TZ = 'Europe/Berlin';

const [untouched, ...others] = require('jest-expo/jest-preset').transformIgnorePatterns;

module.exports = {
  preset: 'jest-expo',
  // packages that come as modules only
  transformIgnorePatterns: [untouched.replace('(?!(', '(?!(@noble|'), ...others],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/platform/**/*.test.ts'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};
