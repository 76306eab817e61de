const { withMainActivity } = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const IMPORT = 'import android.os.Build\n';
const CREATE = '    super.onCreate(null)\n  }\n';

const REMOVE_OLD_LINK = `    // Android restores the activity with the link that once started it
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = Intent()
    }
`;

const STORE_NEW_LINK = `
  override fun onNewIntent(intent: Intent) {
    expo.modules.linking.ExpoLinkingModule.initialURL = intent.data
    super.onNewIntent(intent)
  }
`;

/**
 * Android restores an app that it has ended in the background with the link that once started it, and only then
 * delivers the new one, which expo-linking ignores until React Native has been loaded.
 */
module.exports = config =>
  withMainActivity(config, activity => {
    const { modResults: file } = activity;
    const imported = replaceOnce(file.contents, IMPORT, `import android.content.Intent\n${IMPORT}`);
    file.contents = replaceOnce(imported, CREATE, REMOVE_OLD_LINK + CREATE + STORE_NEW_LINK);
    return activity;
  });
