const expo = require('eslint-config-expo/flat');

/** React Native APIs for which the app has a replacement, with a hint for the error message. */
const REPLACED = {
  Platform: 'Use `system` of @/device/system.',
  Alert: 'Use MyAlert.',
  Modal: 'Use Overlay.',
  RefreshControl: 'Use PullRefreshList, since it does nothing in the browser.',
};

module.exports = [
  { ignores: ['build', 'dist', 'android', 'ios', 'test-results', '.expo'] },
  ...expo,
  {
    // the import rules are covered by the compiler and dependency-cruiser, which are faster
    rules: {
      ...Object.fromEntries(
        ['namespace', 'named', 'no-unresolved', 'export', 'no-duplicates', 'no-named-as-default']
          .concat('no-named-as-default-member')
          .map(name => [`import/${name}`, 'off']),
      ),
      // screens are loaded on demand with require()
      '@typescript-eslint/no-require-imports': 'off',
      // needed to start synchronous work in effects, such as reading from the storage
      'react-hooks/set-state-in-effect': 'off',
      'react/display-name': 'off',
    },
  },
  {
    files: ['*.js', 'scripts/**'],
    languageOptions: { globals: { __dirname: 'readonly' } },
  },
  {
    // Playwright fixtures have a parameter `use`, which isn't a hook, and require an empty pattern
    files: ['tests/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  {
    files: ['src/**'],
    ignores: ['src/device/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: Object.entries(REPLACED).map(([name, message]) => ({
            name: 'react-native',
            importNames: [name],
            message,
          })),
        },
      ],
    },
  },
];
