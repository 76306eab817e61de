import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import { Problem } from './problem';
import { packTemplate } from './template';
import { runTool } from './tools';

const isThere = (command: string, ...args: string[]) =>
  spawnSync(command, args, { stdio: 'ignore' }).status === 0;

const androidSdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;

/** What each system's build needs, and how to say that it is missing. */
const TOOLCHAINS: Readonly<Record<string, { ready: () => boolean; missing: string }>> = {
  android: {
    ready: () => fs.existsSync(androidSdk ?? '') && isThere('java', '-version'),
    missing:
      'Building for Android needs Java 17 and the Android SDK: install Android Studio and set ANDROID_HOME.',
  },
  ios: {
    ready: () => isThere('xcodebuild', '-version') && isThere('pod', '--version'),
    missing: 'Building for iOS needs a Mac with Xcode and CocoaPods.',
  },
};

/** Generates the native project, builds it and starts it on a connected phone or a simulator. */
export default async function phone([system = '', ...args]: string[]) {
  const toolchain = TOOLCHAINS[system];
  if (!toolchain) throw new Problem('Name the system: android or ios.');
  if (!toolchain.ready()) throw new Problem(toolchain.missing);
  const environment = process.env.APP_ENV ?? 'dev';
  const env = {
    APP_ENV: environment,
    EXPO_PUBLIC_DEVELOPMENT: environment === 'dev' ? '1' : '',
    EXPO_NO_GIT_STATUS: '1',
  };
  for (const step of [
    // our plug-ins change the files of the template, so they cannot run twice over the same project
    ['prebuild', '--clean', '-p', system, '--template', packTemplate()],
    [`run:${system}`, ...args],
  ]) {
    const { passed } = await runTool('expo', step, { env, live: true });
    if (!passed) throw new Problem(`expo ${step.join(' ')} failed: the lines above say why.`);
  }
}
