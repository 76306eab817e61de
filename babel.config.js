// Evaluates modules on first use instead of on import, for a faster start. Metro's own option doesn't cover default
// imports. Tests need normal imports, since Testing Library registers its hooks when it is imported.
const lazily = { disableImportExportTransform: false, lazyImports: () => true };

/** Replaces import() with require(), since Jest only supports import() with an experimental option of Node.js. */
const requireImports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (!path.get('callee').isImport()) return;
      path.replaceWith(
        template.expression.ast`Promise.resolve(require(${path.node.arguments[0]}))`,
      );
    },
  },
});

module.exports = api =>
  api.env('test')
    ? { presets: ['babel-preset-expo'], plugins: [requireImports] }
    : { presets: [['babel-preset-expo', lazily]] };
