const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * The document viewer brings a file provider under the name that the web view's has, and Android keeps one of
 * them only: the web view would lose its uploads. The viewer gets its files from that of the file system.
 */
module.exports = config =>
  withAndroidManifest(config, manifest => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const $ = {
      'android:name': 'com.reactnativedocumentviewer.DocumentViewerFileProvider',
      'tools:node': 'remove',
    };
    app.provider = [...(app.provider ?? []), { $ }];
    return manifest;
  });
