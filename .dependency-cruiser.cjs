/** The rooms of the app, lowest first. Each may import from the rooms before it. */
const ROOMS = [
  ['device', '^src/device/'],
  ['localisation', '^src/localisation/'],
  ['core', '^src/core/(?!startup/)'],
  ['ui', '^src/ui/'],
  ['media', '^src/media/'],
  ['features', '^src/features/'],
  ['gallery', '^src/gallery/'],
  ['startup', '^src/core/startup/'],
];

const rooms = ROOMS.slice(0, -1).map(([name, path], place) => ({
  name: `${name}-imports-from-above`,
  severity: 'error',
  from: { path },
  to: { path: ROOMS.slice(place + 1).map(([, above]) => above) },
}));

module.exports = {
  forbidden: [
    ...rooms,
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
