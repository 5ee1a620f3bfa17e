// Lists the layers from top to bottom. Each may import the layers below it, but none above.
const layers = ['routes', 'shell', 'features', 'widgets', 'services', 'core', 'i18n', 'platform'];

const downwards = layers.slice(1).map((layer, at) => ({
  name: `${layer}-uses-nothing-above-it`,
  severity: 'error',
  from: { path: `^${layer}/` },
  to: { path: `^(${layers.slice(0, at + 1).join('|')})/` },
}));

module.exports = {
  forbidden: [
    ...downwards,
    { name: 'no-circles', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'development-tools-stay-out-of-the-app',
      severity: 'error',
      from: { path: `^(${layers.join('|')})/`, pathNot: '\\.test\\.tsx?$|/testing/' },
      to: { path: '^(backend|e2e|gallery|scripts)/' },
    },
    {
      name: 'commands-start-without-packages',
      comment: 'These commands install the packages first. Load a package with import() after that.',
      severity: 'error',
      from: { path: '^scripts/.*\\.mjs$' },
      to: { path: 'node_modules/', dynamic: false },
    },
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^(node_modules|\\.cache|dist|android)/' },
  },
};
