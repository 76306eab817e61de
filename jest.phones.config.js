const projectFor = system => ({
  displayName: system,
  preset: `jest-expo/${system}`,
  testMatch: ['<rootDir>/tests/phones/*.test.tsx'],
  resolver: './tests/phones/resolver.js',
  setupFiles: ['./tests/phones/native.ts'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Jest can't load the package's default build, which is an .mjs file
    '^d3-path$': '<rootDir>/node_modules/d3-path/dist/d3-path.js',
  },
  // compiles all packages, as in a phone build, except for plain JavaScript and the compiler's own plugins
  transformIgnorePatterns: [
    '/node_modules/(axios|lodash|node-forge|react|react-test-renderer|scheduler|@react-native/babel-preset|react-native-(reanimated|worklets)/plugin)/',
  ],
});

/** Used by `npm run phones`, which starts the local platform and sets its address as `PLATFORM`. */
module.exports = {
  projects: [projectFor('android'), projectFor('ios')],
  testTimeout: 60_000,
  silent: true,
  verbose: false,
};
