import fs from 'node:fs';
import path from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withAppDelegate, withMainActivity, type ConfigPlugin } from 'expo/config-plugins';
import type defaults from './settings.json';

type Json = { [name: string]: Json | string | number | boolean | null };

const read = (file: string): Json => {
  const full = path.join(__dirname, file);
  if (!fs.existsSync(full)) return {};
  try {
    return JSON.parse(fs.readFileSync(full, 'utf8'));
  } catch (problem) {
    throw new Error(`${file} is no valid JSON: ${String(problem)}`);
  }
};

const merge = (base: Json, over: Json): Json => {
  const merged: Json = { ...base };
  for (const [name, value] of Object.entries(over)) {
    const old = merged[name];
    merged[name] =
      old && value && typeof old === 'object' && typeof value === 'object'
        ? merge(old, value)
        : value;
  }
  return merged;
};

/** Whoever signs releases: Gradle reads it by itself. Everything else here goes into the app. */
const { signing, ...local } = read('settings.local.json');

/** settings.local.json is yours alone: it is never committed, so keys of outside services go there. */
const settings = merge(read('settings.json'), local) as unknown as typeof defaults;

/** Hosts whose links open the app. */
const LINK_HOSTS = (['qvstage', 'prod', 'singapore'] as const).map(
  name => new URL(settings.hosts[name].admin).host,
);

const WECHAT_IDS = [settings.wechat.appId, settings.wechat.testAppId].filter(Boolean);

/** The app asks for new code by itself, and takes none without the signature of the certificate. */
const readUpdates = (): ExpoConfig['updates'] => {
  const { address, certificate } = settings.updates;
  if (!address) return { enabled: false };
  if (!certificate) throw new Error('An address for updates needs a certificate, too.');
  return {
    url: address,
    checkAutomatically: 'NEVER',
    codeSigningCertificate: certificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  };
};

/** What iOS shows when it asks for a permission. */
const REASONS = {
  en: {
    NSCameraUsageDescription: 'To take photos and videos, and to scan QR codes.',
    NSMicrophoneUsageDescription: 'To talk with other players in the game.',
    NSPhotoLibraryUsageDescription: 'To choose pictures from your album.',
    NSPhotoLibraryAddUsageDescription: 'To save pictures to your album.',
    NSLocationWhenInUseUsageDescription: 'To check where you are when you verify your identity.',
    NSFaceIDUsageDescription: 'To confirm payments with your face.',
  },
  zh: {
    NSCameraUsageDescription: '用于拍摄照片、录制视频和扫描二维码。',
    NSMicrophoneUsageDescription: '用于在游戏中使用语音功能。',
    NSPhotoLibraryUsageDescription: '用于从相册选择图片。',
    NSPhotoLibraryAddUsageDescription: '用于将图片保存到相册。',
    NSLocationWhenInUseUsageDescription: '用于在身份认证时确认您所在的位置。',
    NSFaceIDUsageDescription: '用于通过面容确认支付。',
  },
};

/** What the app sends to its servers, in the words of Apple's privacy manifest. */
const COLLECTED = [
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PaymentInfo',
  'OtherFinancialInfo',
  'PreciseLocation',
  'PhotosorVideos',
  'CustomerSupport',
  'OtherUserContent',
  'UserID',
  'DeviceID',
  'PurchaseHistory',
  'ProductInteraction',
];

/** System interfaces that have to be accounted for, with Apple's codes of the reasons. */
const ACCESSED = {
  UserDefaults: ['CA92.1'],
  FileTimestamp: ['0A2A.1', '3B52.1', 'C617.1'],
  DiskSpace: ['E174.1', '85F4.1'],
  SystemBootTime: ['35F9.1'],
} as const;

/** The generated projects start a component named "main"; ours has a name of its own. */
const withComponentName: ConfigPlugin<string> = (config, name) => {
  const rename = (code: string, call: string) => {
    const renamed = code.replace(`${call}"main"`, `${call}"${name}"`);
    if (!renamed.includes(`${call}"${name}"`)) throw new Error(`Nothing starts after "${call}"`);
    return renamed;
  };
  const onAndroid = withMainActivity(config, activity => {
    const { modResults: file } = activity;
    file.contents = rename(file.contents, 'getMainComponentName(): String = ');
    return activity;
  });
  return withAppDelegate(onAndroid, delegate => {
    const { modResults: file } = delegate;
    file.contents = rename(file.contents, 'withModuleName: ');
    return delegate;
  });
};

/** Written by scripts/artwork. */
const PICTURES = './src/assets/images/common';

const config: ExpoConfig = {
  name: 'Varnel',
  slug: 'vx-app-rn',
  version: '1.0.32',
  scheme: ['brellonix', 'rudodedidodiz', ...WECHAT_IDS],
  runtimeVersion: { policy: 'appVersion' },
  updates: readUpdates(),
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  icon: `${PICTURES}/icon.png`,
  locales: {
    zh: { ios: { CFBundleDisplayName: '沃岚', ...REASONS.zh }, android: { app_name: '沃岚' } },
  },
  ios: {
    bundleIdentifier: 'com.brellonix.app',
    supportsTablet: false,
    privacyManifests: {
      NSPrivacyTracking: false,
      NSPrivacyCollectedDataTypes: COLLECTED.map(name => ({
        NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${name}`,
        NSPrivacyCollectedDataTypeLinked: true,
        NSPrivacyCollectedDataTypeTracking: false,
        NSPrivacyCollectedDataTypePurposes: [
          `NSPrivacyCollectedDataTypePurpose${name === 'ProductInteraction' ? 'Analytics' : 'AppFunctionality'}`,
        ],
      })),
      NSPrivacyAccessedAPITypes: Object.entries(ACCESSED).map(([name, reasons]) => ({
        NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${name}`,
        NSPrivacyAccessedAPITypeReasons: [...reasons],
      })),
    },
    associatedDomains: LINK_HOSTS.map(host => `applinks:${host}`),
    infoPlist: {
      ...REASONS.en,
      CFBundleAllowMixedLocalizations: true,
      LSApplicationQueriesSchemes: ['weixin', 'weixinULAPI', 'weixinURLParamsAPI'],
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    package: 'com.brellonix.app',
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: LINK_HOSTS.map(host => ({ scheme: 'https', host, pathPrefix: '/openApp' })),
      },
    ],
    adaptiveIcon: {
      foregroundImage: `${PICTURES}/icon-mark.png`,
      backgroundImage: `${PICTURES}/icon-ground.png`,
      monochromeImage: `${PICTURES}/icon-single-colour.png`,
    },
    // the key of the encrypted storage cannot be restored from a backup, so neither may the storage
    allowBackup: false,
    permissions: ['android.permission.POST_NOTIFICATIONS', 'android.permission.VIBRATE'],
    blockedPermissions: [
      'android.permission.READ_MEDIA_AUDIO',
      'android.permission.READ_MEDIA_VIDEO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // what the push service would like to know
      'android.permission.ACCESS_BACKGROUND_LOCATION',
      'android.permission.READ_PHONE_STATE',
      'android.permission.GET_TASKS',
    ],
  },
  web: { bundler: 'metro', output: 'single', lang: 'zh', favicon: `${PICTURES}/favicon.png` },
  plugins: [
    ['./scripts/native/push.js', settings.push],
    './scripts/native/backup.js',
    './scripts/native/documents.js',
    './scripts/native/signing.js',
    './scripts/native/shrinking.js',
    './scripts/native/notices.js',
    [
      'expo-splash-screen',
      { image: `${PICTURES}/splash.png`, imageWidth: 120, backgroundColor: '#141826' },
    ],
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
  ],
  experiments: { reactCompiler: true },
  extra: { environment: process.env.APP_ENV ?? 'prod', settings },
};

export default withComponentName(config, 'vxAppRn');
