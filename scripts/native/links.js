const { withMainActivity } = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const IMPORT = 'import android.os.Build\n';
const CREATE = '    super.onCreate(null)\n  }\n';

const FORGET = `    // Android restores the activity with the link that once started it
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = Intent()
    }
`;

const KEEP = `
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/**
 * Keeps the latest link in the activity, where React Native looks for it after the start. Otherwise,
 * once Android has ended the app in the background, links only open it, and old ones are followed again.
 */
module.exports = config =>
  withMainActivity(config, activity => {
    const { modResults: file } = activity;
    const imported = replaceOnce(file.contents, IMPORT, `import android.content.Intent\n${IMPORT}`);
    file.contents = replaceOnce(imported, CREATE, FORGET + CREATE + KEEP);
    return activity;
  });
