const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Removes the file provider of the document viewer. It has the same name as the web view's, and
 * Android would keep only one of them, which breaks uploads in web views. The viewer uses the
 * provider of expo-file-system instead.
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
