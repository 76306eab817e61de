/** Layers of the app, lowest first. Each can only import from itself and the layers before it. */
const LAYERS = [
  ['device', '^src/device/'],
  ['localisation', '^src/localisation/'],
  ['core', '^src/core/'],
  ['ui', '^src/ui/'],
  ['media', '^src/media/'],
  ['features', '^src/features/'],
  ['gallery', '^src/gallery/'],
  ['startup', '^src/startup/'],
];

/** Features can only import from those before them, which prevents cycles. Type imports are always allowed. */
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

/** Creates a rule for each row that forbids imports from later rows. */
const inOrder = (rows, to = {}) =>
  rows.slice(0, -1).map(([name, path], place) => ({
    name: `${name}-imports-higher-layer`,
    severity: 'error',
    from: { path },
    to: { path: rows.slice(place + 1).map(([, above]) => above), ...to },
  }));

module.exports = {
  forbidden: [
    ...inOrder(LAYERS),
    ...inOrder(FEATURES, { dependencyTypesNot: ['type-only'] }),
    {
      name: 'unlisted-feature',
      comment: 'Every feature must be listed in FEATURES.',
      severity: 'error',
      from: { path: '^src/features/', pathNot: FEATURES.map(([, path]) => path) },
      to: {},
    },
    {
      name: 'private-part-of-feature',
      comment: 'Other features can only import from api.ts and shared/.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: {
        path: '^src/features/[^/]+/',
        pathNot: ['^src/features/$1/', '^src/features/[^/]+/(api[.]ts$|shared/)'],
      },
    },
    {
      name: 'gallery-imports-private-part',
      comment: 'The gallery can only import from shared/ of a feature.',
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
      name: 'platform-imports-app-code',
      comment: 'The local platform can only import types of the app.',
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
      name: 'unresolved-import',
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
