/** The rooms of the app, lowest first. Each may import from the rooms before it. */
const ROOMS = [
  ['device', '^src/device/'],
  ['localisation', '^src/localisation/'],
  ['core', '^src/core/'],
  ['ui', '^src/ui/'],
  ['media', '^src/media/'],
  ['features', '^src/features/'],
  ['gallery', '^src/gallery/'],
  ['startup', '^src/startup/'],
];

/** The features have an order too, so that no two need each other. Types may come from anywhere. */
const FEATURES = [
  'login',
  'identity',
  'account',
  'wallet',
  'transfer',
  'trading',
  'compute',
  'roadmaps',
  'projects',
  'game',
  'system',
  'messages',
  'community',
  'home',
].map(name => [name, `^src/features/${name}/`]);

/** One rule for each row: it imports nothing from the rows after it. */
const inOrder = (rows, to = {}) =>
  rows.slice(0, -1).map(([name, path], place) => ({
    name: `${name}-imports-from-above`,
    severity: 'error',
    from: { path },
    to: { path: rows.slice(place + 1).map(([, above]) => above), ...to },
  }));

module.exports = {
  forbidden: [
    ...inOrder(ROOMS),
    ...inOrder(FEATURES, { dependencyTypesNot: ['type-only'] }),
    {
      name: 'feature-without-a-place',
      comment: 'Every feature stands in the order of FEATURES.',
      severity: 'error',
      from: { path: '^src/features/', pathNot: FEATURES.map(([, path]) => path) },
      to: {},
    },
    {
      name: 'private-to-its-feature',
      comment: 'A feature shows the others only api.ts and shared/.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: {
        path: '^src/features/[^/]+/',
        pathNot: ['^src/features/$1/', '^src/features/[^/]+/(api[.]ts$|shared/)'],
      },
    },
    {
      name: 'gallery-shows-features',
      comment: 'The gallery shows building blocks; a feature shows it only shared/.',
      severity: 'error',
      from: { path: '^src/gallery/' },
      to: { path: '^src/features/', pathNot: '/shared/' },
    },
    {
      name: 'app-imports-tools',
      severity: 'error',
      from: { path: '^(src/|index[.]ts)' },
      to: { path: '^(platform|tests|scripts)/' },
    },
    {
      name: 'platform-runs-app-code',
      comment: 'The platform shares the record types of the app; its rules are its own.',
      severity: 'error',
      from: { path: '^platform/' },
      to: { path: '^src/', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'cycle',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'import-leads-nowhere',
      severity: 'error',
      from: {},
      to: { couldNotResolve: true },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js', '.json'],
    },
  },
};
