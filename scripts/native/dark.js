const { withMainApplication } = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const START = 'override fun onCreate() {\n    super.onCreate()\n';
const NIGHT_MODE = 'androidx.appcompat.app.AppCompatDelegate';

/**
 * Always uses Android's dark theme, since Expo ignores `userInterfaceStyle` there. With the light
 * one, the system draws a white bar behind its navigation buttons.
 */
module.exports = config =>
  withMainApplication(config, application => {
    const { modResults: file } = application;
    const call = `    ${NIGHT_MODE}.setDefaultNightMode(${NIGHT_MODE}.MODE_NIGHT_YES)\n`;
    file.contents = replaceOnce(file.contents, START, START + call);
    return application;
  });
