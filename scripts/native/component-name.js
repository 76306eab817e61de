const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const ON_ANDROID = 'getMainComponentName(): String = ';
const ON_IOS = 'var reactNativeFactory: RCTReactNativeFactory?';

/** Sets the name of the root component, which the native projects would otherwise expect to be "main". */
module.exports = (config, name) => {
  const onAndroid = withMainActivity(config, activity => {
    const { modResults: file } = activity;
    file.contents = replaceOnce(file.contents, `${ON_ANDROID}"main"`, `${ON_ANDROID}"${name}"`);
    return activity;
  });
  return withAppDelegate(onAndroid, delegate => {
    const { modResults: file } = delegate;
    const added = `\n  let reactNativeFactoryModuleName = "${name}"`;
    file.contents = replaceOnce(file.contents, ON_IOS, ON_IOS + added);
    return delegate;
  });
};
