const { withAppBuildGradle } = require('expo/config-plugins');
const replaceOnce = require('./replace-once');

const KEYS = `def ownSettings = new File(rootDir.parentFile, 'settings.local.json')
def ownSigning = ownSettings.exists() ? (new groovy.json.JsonSlurper().parse(ownSettings).signing ?: [:]) : [:]
/** Signing key for releases. Read at build time only, so that it is never part of the app. */
def releaseKey = [
    keystore: System.getenv('ANDROID_KEYSTORE') ?: ownSigning.keystore,
    storePassword: System.getenv('ANDROID_KEYSTORE_PASSWORD') ?: ownSigning.storePassword,
    alias: System.getenv('ANDROID_KEY_ALIAS') ?: ownSigning.alias,
    keyPassword: System.getenv('ANDROID_KEY_PASSWORD') ?: ownSigning.keyPassword,
]
gradle.taskGraph.whenReady { graph ->
    def isRelease = graph.allTasks.any { it.project == project && it.name ==~ /(assemble|bundle|package|install)\\w*Release/ }
    if (isRelease && releaseKey.values().any { !it }) {
        throw new GradleException('Releases need a signing key: set ANDROID_KEYSTORE, ANDROID_KEYSTORE_PASSWORD, ANDROID_KEY_ALIAS and ANDROID_KEY_PASSWORD, or "signing" in settings.local.json.')
    }
}

android {
`;

const RELEASE = `    signingConfigs {
        release {
            if (releaseKey.keystore) {
                // relative to the settings file, as the generated project folder is temporary
                storeFile rootDir.parentFile.toPath().resolve(releaseKey.keystore).toFile()
                storePassword releaseKey.storePassword
                keyAlias releaseKey.alias
                keyPassword releaseKey.keyPassword
            }
        }
`;

/** Signs releases with our own key; the template uses the public debug key. */
module.exports = config =>
  withAppBuildGradle(config, build => {
    const { modResults: file } = build;
    let text = replaceOnce(file.contents, '\nandroid {\n', `\n${KEYS}`);
    text = replaceOnce(text, '    signingConfigs {\n', RELEASE);
    const [before, release] = text.split('        release {\n            // Caution!');
    if (!release) throw new Error('build.gradle lacks the release section of the template');
    file.contents = `${before}        release {\n            // Caution!${replaceOnce(
      release,
      'signingConfig signingConfigs.debug',
      'signingConfig signingConfigs.release',
    )}`;
    return build;
  });
