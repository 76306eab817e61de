// Evaluates modules on first use instead of on import, for a faster start. Metro's own option doesn't cover default
// imports. Tests need normal imports, since Testing Library registers its hooks when it is imported.
const lazily = { disableImportExportTransform: false, lazyImports: () => true };

module.exports = api => ({
  presets: [['babel-preset-expo', api.env('test') ? {} : lazily]],
});
