const expo = require('eslint-config-expo/flat');

/** What the app replaces: people would see the system's own look, or a window that hides the overlays. */
const REPLACED = {
  Platform: 'Ask `system` of @/device/system.',
  Alert: 'Use MyAlert.',
  Modal: 'Use Overlay.',
  RefreshControl: 'It does nothing in the browser: use the paged list.',
};

module.exports = [
  { ignores: ['build', 'dist', 'android', 'ios', 'test-results', '.expo'] },
  ...expo,
  {
    // the compiler and dependency-cruiser know these better, and sooner
    rules: {
      ...Object.fromEntries(
        ['namespace', 'named', 'no-unresolved', 'export', 'no-duplicates', 'no-named-as-default']
          .concat('no-named-as-default-member')
          .map(name => [`import/${name}`, 'off']),
      ),
      // screens load their code when they first open
      '@typescript-eslint/no-require-imports': 'off',
      // storage answers at once, and so do guards: starting them in an effect is what an effect is for
      'react-hooks/set-state-in-effect': 'off',
      'react/display-name': 'off',
    },
  },
  {
    files: ['*.js', 'scripts/**'],
    languageOptions: { globals: { __dirname: 'readonly' } },
  },
  {
    // fixtures of the journeys take a function `use`, and an empty pattern where they need no other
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
