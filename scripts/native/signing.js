const { withAppBuildGradle } = require('expo/config-plugins');

const replaceOnce = (text, old, added) => {
  if (text.split(old).length !== 2) throw new Error(`The build file does not have "${old}" once`);
  return text.replace(old, () => added);
};

const KEYS = `def ownSettings = new File(rootDir.parentFile, 'settings.local.json')
def ownSigning = ownSettings.exists() ? (new groovy.json.JsonSlurper().parse(ownSettings).signing ?: [:]) : [:]
/** Who signs releases: read at build time only, so that none of it gets into the app. */
def releaseKey = [
    keystore: System.getenv('ANDROID_KEYSTORE') ?: ownSigning.keystore,
    storePassword: System.getenv('ANDROID_KEYSTORE_PASSWORD') ?: ownSigning.storePassword,
    alias: System.getenv('ANDROID_KEY_ALIAS') ?: ownSigning.alias,
    keyPassword: System.getenv('ANDROID_KEY_PASSWORD') ?: ownSigning.keyPassword,
]
gradle.taskGraph.whenReady { graph ->
    def isRelease = graph.allTasks.any { it.project == project && it.name ==~ /(assemble|bundle|package|install)\\w*Release/ }
    if (isRelease && releaseKey.values().any { !it }) {
        throw new GradleException('A release needs a key of its own: set ANDROID_KEYSTORE, ANDROID_KEYSTORE_PASSWORD, ANDROID_KEY_ALIAS and ANDROID_KEY_PASSWORD, or "signing" in settings.local.json.')
    }
}

android {
`;

const RELEASE = `    signingConfigs {
        release {
            if (releaseKey.keystore) {
                // a relative path starts where the settings lie, since the generated project comes and goes
                storeFile rootDir.parentFile.toPath().resolve(releaseKey.keystore).toFile()
                storePassword releaseKey.storePassword
                keyAlias releaseKey.alias
                keyPassword releaseKey.keyPassword
            }
        }
`;

/** The template signs releases with the debug key, which everybody has. */
module.exports = config =>
  withAppBuildGradle(config, build => {
    const { modResults: file } = build;
    let text = replaceOnce(file.contents, '\nandroid {\n', `\n${KEYS}`);
    text = replaceOnce(text, '    signingConfigs {\n', RELEASE);
    const [before, release] = text.split('        release {\n            // Caution!');
    if (!release) throw new Error('The build file has no release as it comes with the template');
    file.contents = `${before}        release {\n            // Caution!${replaceOnce(
      release,
      'signingConfig signingConfigs.debug',
      'signingConfig signingConfigs.release',
    )}`;
    return build;
  });
