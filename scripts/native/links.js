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
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/**
 * Stores the latest link in the activity, where React Native reads it at the start. Otherwise, after
 * Android has ended the app in the background, a new link only opens the app, and an old one is
 * followed again.
 */
module.exports = config =>
  withMainActivity(config, activity => {
    const { modResults: file } = activity;
    const imported = replaceOnce(file.contents, IMPORT, `import android.content.Intent\n${IMPORT}`);
    file.contents = replaceOnce(imported, CREATE, REMOVE_OLD_LINK + CREATE + STORE_NEW_LINK);
    return activity;
  });
