const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withDangerousMod, withGradleProperties } = require('expo/config-plugins');

/**
 * Keeps packages that are called by name or from C++ and have no rules of their own: storage, push,
 * Alipay, in-app purchases and the recognition of QR codes. Names are not obfuscated, so that crash
 * reports stay readable; our own code is JavaScript anyway.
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

-keep class com.google.mlkit.** { *; }
-keep class com.google.android.gms.internal.mlkit_vision_** { *; }
-dontwarn com.google.mlkit.**
`;

const OPTIONS = {
  'android.enableMinifyInReleaseBuilds': 'true',
  // lint and R8 exceed the template's 2 GB of heap and 512 MB of metaspace
  'org.gradle.jvmargs': '-Xmx4g -XX:MaxMetaspaceSize=1536m',
};

/**
 * Removes unused code from Android releases with R8. If a release misses a class, add its package
 * to the rules above; `-Pandroid.enableMinifyInReleaseBuilds=false` builds without R8 for
 * comparison.
 */
module.exports = config => {
  const shrinking = withGradleProperties(config, properties => {
    for (const [name, value] of Object.entries(OPTIONS)) {
      AndroidConfig.BuildProperties.updateAndroidBuildProperty(properties.modResults, name, value);
    }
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
