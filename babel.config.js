// A module runs when something of it is first used, not when a file that imports it loads. Left to Metro,
// default imports would run at once. Tests want it so: their library adds its hooks as it loads.
const lazily = { disableImportExportTransform: false, lazyImports: () => true };

module.exports = api => ({
  presets: [['babel-preset-expo', api.env('test') ? {} : lazily]],
});
