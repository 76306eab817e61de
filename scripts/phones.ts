import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { startPlatform } from '../platform/server';
import { exportApp } from './export-app';
import { runJest } from './jest';
import { Problem } from './problem';
import { Report } from './report';
import { packTemplate } from './template';
import { ROOT, runTool } from './tools';

const BUILD = path.join(ROOT, 'build/phones');

const SYSTEMS = ['android', 'ios'] as const;
type System = (typeof SYSTEMS)[number];

const COMPONENT = 'vxAppRn';
const ANDROID = 'android/app/src/main';

/** Texts that app.config.ts must have added to the generated projects, by file. */
const EXPECTED: Readonly<Record<System, Readonly<Record<string, readonly string[]>>>> = {
  android: {
    [`${ANDROID}/res/values/strings.xml`]: ['name="app_name">Varnel<'],
    [`${ANDROID}/res/values-b+zh/strings.xml`]: ['沃岚'],
    [`${ANDROID}/res/xml/no_data_extraction.xml`]: [
      '<device-transfer>\n    <exclude domain="root"',
    ],
    [`${ANDROID}/assets/NOTICES.txt`]: ['react-native 0.'],
    'android/app/build.gradle': [
      'JPUSH_APPKEY',
      'signingConfig signingConfigs.release',
      'Releases need a signing key',
    ],
    'android/gradle.properties': ['android.enableMinifyInReleaseBuilds=true'],
    'android/app/proguard-rules.pro': [
      'com.swmansion.reanimated',
      'com.margelo.nitro',
      'com.google.mlkit',
    ],
    [`${ANDROID}/java/com/brellonix/app/MainActivity.kt`]: [
      `"${COMPONENT}"`,
      'ExpoLinkingModule.initialURL',
    ],
    [`${ANDROID}/java/com/brellonix/app/MainApplication.kt`]: ['MODE_NIGHT_YES'],
    [`${ANDROID}/AndroidManifest.xml`]: [
      'permission.CAMERA"',
      'permission.RECORD_AUDIO"',
      'permission.MODIFY_AUDIO_SETTINGS"',
      'permission.READ_MEDIA_IMAGES"',
      'permission.READ_EXTERNAL_STORAGE"',
      'permission.ACCESS_FINE_LOCATION"',
      'permission.ACCESS_COARSE_LOCATION"',
      'permission.POST_NOTIFICATIONS"',
      'android:allowBackup="false"',
      'android:dataExtractionRules="@xml/no_data_extraction"',
      'android:scheme="brellonix"',
      'android:pathPrefix="/openApp"',
      'updates.ENABLED" android:value="false"',
      'DocumentViewerFileProvider" tools:node="remove"',
      'JCoreModuleService" android:exported="false"',
      'PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    ],
  },
  ios: {
    'ios/Varnel/Info.plist': [
      '<string>Varnel</string>',
      'NSCameraUsageDescription',
      'NSMicrophoneUsageDescription',
      'NSPhotoLibraryUsageDescription',
      'NSPhotoLibraryAddUsageDescription',
      'NSLocationWhenInUseUsageDescription',
      'NSFaceIDUsageDescription',
      'NSMotionUsageDescription',
      '<string>brellonix</string>',
      'EXExpoAppSceneDelegate',
    ],
    'ios/Varnel/Supporting/zh.lproj/InfoPlist.strings': ['CFBundleDisplayName = "沃岚"'],
    'ios/Varnel/PrivacyInfo.xcprivacy': ['NSPrivacyCollectedDataTypePhoneNumber', 'CA92.1'],
    'ios/Varnel/NOTICES.txt': ['react-native 0.'],
    'ios/Varnel.xcodeproj/project.pbxproj': ['NOTICES.txt in Resources'],
    'ios/Varnel/Varnel.entitlements': ['applinks:admin.varnel.example'],
    'ios/Varnel/AppDelegate.swift': [`"${COMPONENT}"`, 'ExpoReactNativeFactoryProvider'],
  },
};

const report = new Report();

const addResult = (name: string, problem = '') =>
  report.add(name, problem ? { passed: 0, failed: 1 } : { passed: 1, failed: 0 }, problem);

/** First eight bytes of Hermes bytecode. */
const HERMES = Buffer.from('c61fbc03c103191f', 'hex');

const bundleProblem = (system: System) => {
  const folder = path.join(BUILD, system, '_expo/static/js', system);
  const name = fs.readdirSync(folder).find(file => file.endsWith('.hbc'));
  if (!name) return 'There is no bytecode.';
  const code = fs.readFileSync(path.join(folder, name));
  if (!code.subarray(0, HERMES.length).equals(HERMES)) return `${name} is not Hermes bytecode.`;
  if (!code.includes(COMPONENT))
    return `The bundle does not register the component "${COMPONENT}".`;
  const { sources } = JSON.parse(fs.readFileSync(path.join(folder, `${name}.map`), 'utf8')) as {
    sources: string[];
  };
  const development = sources.find(source => source.includes('/src/gallery/'));
  return development && `The production build contains a development page: ${development}`;
};

/** Exports the production bundle, which is Hermes bytecode, and checks it. */
const bundle = async (system: System) => {
  try {
    await exportApp(system, path.join(BUILD, system), { sourceMaps: true });
    addResult(`bundle for ${system}`, bundleProblem(system));
  } catch (error) {
    if (!(error instanceof Problem)) throw error;
    addResult(`bundle for ${system}`, error.message);
  }
};

const missing = (system: System, folder: string) =>
  Object.entries(EXPECTED[system]).flatMap(([file, texts]) => {
    const full = path.join(folder, file);
    if (!fs.existsSync(full)) return [`${file} is missing`];
    const content = fs.readFileSync(full, 'utf8');
    return texts.filter(text => !content.includes(text)).map(text => `${file} lacks ${text}`);
  });

/** Generates both native projects in a temporary folder and checks their files. */
const projects = async () => {
  const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'varnel-'));
  for (const name of [
    'package.json',
    'app.config.ts',
    'settings.json',
    'scripts/native',
    'modules',
    'src',
  ]) {
    fs.cpSync(path.join(ROOT, name), path.join(folder, name), { recursive: true });
  }
  fs.symlinkSync(path.join(ROOT, 'node_modules'), path.join(folder, 'node_modules'));
  const { passed, output } = await runTool(
    'expo',
    ['prebuild', '--no-install', '--template', packTemplate()],
    {
      folder,
      env: { CI: '1', EXPO_OFFLINE: '1' },
    },
  );
  for (const system of SYSTEMS) {
    addResult(`project for ${system}`, passed ? missing(system, folder).join('\n') : output);
  }
  fs.rmSync(folder, { recursive: true });
};

/** Packages that the app replaces with its own native modules, by system. */
const REPLACED: Readonly<Record<System, readonly string[]>> = {
  android: ['expo-native-wechat', 'expo-screen-capture'],
  ios: [],
};

/** Checks that a system links our native modules, and none of the packages that they replace. */
const modules = async (system: System) => {
  const own = fs
    .readdirSync(path.join(ROOT, 'modules'))
    .filter(name => fs.existsSync(path.join(ROOT, 'modules', name, system)));
  const name = `native modules for ${system}`;
  const { passed, output } = await runTool('expo-modules-autolinking', [
    'search',
    '--platform',
    system,
    '--json',
  ]);
  if (!passed) return addResult(name, output);
  const found = Object.keys(JSON.parse(output) as object);
  const wrong = [
    ...own.filter(module => !found.includes(module)).map(module => `${module} is not linked`),
    ...REPLACED[system]
      .filter(module => found.includes(module))
      .map(module => `${module} is linked as well`),
  ];
  addResult(name, wrong.join('\n'));
};

/** Opens every screen with React Native's own components and data of the local platform. */
const screens = async (system: System) => {
  const platform = await startPlatform({ port: 0 });
  const args = ['--config', 'jest.phones.config.js', '--selectProjects', system];
  report.add(`screens on ${system}`, ...(await runJest(args, { PLATFORM: platform.address })));
  await platform.close();
};

/** Checks everything that works without the phone toolchains: bundles, native projects and all screens. */
export default async function phones() {
  fs.rmSync(BUILD, { recursive: true, force: true });
  await Promise.all([
    projects(),
    ...SYSTEMS.map(modules),
    ...SYSTEMS.map(bundle),
    ...SYSTEMS.map(screens),
  ]);
  report.end();
}
