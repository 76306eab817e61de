const fs = require('node:fs');
const path = require('node:path');
const { withDangerousMod, withGradleProperties } = require('expo/config-plugins');

/**
 * Packages that are reached by name or from C++, and bring no rules of their own: the encrypted storage, push,
 * Alipay and the store. They stay whole. Names stay too: our own code is not in there, and a crash can be read.
 */
const RULES = `
-dontobfuscate

-keep class com.brellonix.** { *; }
-keep class com.margelo.nitro.** { *; }
-keep class dev.hyo.openiap.** { *; }

-keep class cn.jpush.** { *; }
-keep class cn.jiguang.** { *; }
-dontwarn cn.jpush.**
-dontwarn cn.jiguang.**

-keep class com.alipay.** { *; }
-keep class com.ta.utdid2.** { *; }
-keep class com.ut.device.** { *; }
-dontwarn com.alipay.**
-dontwarn com.ta.utdid2.**
-dontwarn com.ut.device.**
`;

/**
 * R8 takes out of Android releases what the app never calls. Should a release miss something that it does call, the
 * package belongs into the rules; without R8 it builds with -Pandroid.enableMinifyInReleaseBuilds=false.
 */
module.exports = config => {
  const shrinking = withGradleProperties(config, properties => {
    const key = 'android.enableMinifyInReleaseBuilds';
    properties.modResults.push({ type: 'property', key, value: 'true' });
    return properties;
  });
  return withDangerousMod(shrinking, [
    'android',
    project => {
      const file = path.join(project.modRequest.platformProjectRoot, 'app/proguard-rules.pro');
      fs.appendFileSync(file, RULES);
      return project;
    },
  ]);
};
