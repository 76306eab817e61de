import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { Problem } from './problem';
import { packTemplate } from './template';
import { runTool } from './tools';

const succeeds = (command: string, ...args: string[]) =>
  spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const androidSdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;

/** The Java that Gradle uses. */
const java = process.env.JAVA_HOME ? path.join(process.env.JAVA_HOME, 'bin/java') : 'java';

/** Toolchain check for each system, with the message for a missing toolchain. */
const TOOLCHAINS: Readonly<Record<string, { ready: () => boolean; missing: string }>> = {
  android: {
    ready: () => fs.existsSync(androidSdk ?? '') && succeeds(java, '-version'),
    missing:
      'Building for Android needs Java 17 and the Android SDK: install Android Studio and set ANDROID_HOME and JAVA_HOME.',
  },
  ios: {
    ready: () => succeeds('xcodebuild', '-version') && succeeds('pod', '--version'),
    missing: 'Building for iOS needs a Mac with Xcode and CocoaPods.',
  },
};

/** Generates the native project, builds it and starts it on a connected phone or a simulator. */
export default async function phone([system = '', ...args]: string[]) {
  const toolchain = TOOLCHAINS[system];
  if (!toolchain) throw new Problem('Specify the system: android or ios.');
  if (!toolchain.ready()) throw new Problem(toolchain.missing);
  const environment = process.env.APP_ENV ?? 'dev';
  const env = {
    APP_ENV: environment,
    EXPO_PUBLIC_DEVELOPMENT: environment === 'dev' ? '1' : '',
    EXPO_NO_GIT_STATUS: '1',
  };
  for (const step of [
    // always from scratch, as our config plug-ins cannot run twice on the same project
    ['prebuild', '--clean', '-p', system, '--template', packTemplate()],
    [`run:${system}`, ...args],
  ]) {
    const { passed } = await runTool('expo', step, { env, live: true });
    if (!passed) throw new Problem(`expo ${step.join(' ')} failed: see the output above.`);
  }
}
