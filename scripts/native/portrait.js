const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const KEEP_ORIENTATION = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/** Keeps the app upright on tablets and unfolded phones, where Android 16 ignores `orientation` otherwise. */
module.exports = config =>
  withAndroidManifest(config, manifest => {
    const app = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const $ = { 'android:name': KEEP_ORIENTATION, 'android:value': 'true' };
    app.property = [...(app.property ?? []), { $ }];
    return manifest;
  });
