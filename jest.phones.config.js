const on = system => ({
  displayName: system,
  preset: `jest-expo/${system}`,
  testMatch: ['<rootDir>/tests/phones/*.test.tsx'],
  resolver: './tests/phones/resolver.js',
  setupFiles: ['./tests/phones/native.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // the other build of it is an ES module named ".mjs", which Jest cannot load
    '^d3-path$': '<rootDir>/node_modules/d3-path/dist/d3-path.js',
  },
  // everything else is compiled, as for a phone; these are plain JavaScript, or belong to the compiler
  transformIgnorePatterns: [
    '/node_modules/(axios|lodash|node-forge|react|react-test-renderer|scheduler|@react-native/babel-preset|react-native-(reanimated|worklets)/plugin)/',
  ],
});

/** For `npm run phones`, which starts the local platform and passes its address in PLATFORM. */
module.exports = {
  projects: [on('android'), on('ios')],
  testTimeout: 60_000,
  silent: true,
  verbose: false,
};
