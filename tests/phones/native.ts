/** Mocks the native modules of a phone. The app and the JavaScript of its packages run unchanged. */
import { NativeModules, Platform } from 'react-native';
import { version } from 'react-native-nitro-modules/package.json';
import settings from '../../settings.json';

/** Native module whose functions do nothing, except for the given ones. */
const silent = (given: object = {}) =>
  new Proxy(given, { get: (known, name) => Reflect.get(known, name) ?? (() => undefined) });

const done = async () => undefined;

/** Native modules of React Native, by name. */
const MODULES = {
  JCoreModule: silent(),
  JPushModule: silent(),
  KeyboardController: silent({ getConstants: () => ({}) }),
  NitroModules: {
    install: () => void Object.assign(globalThis, { NitroModulesProxy: { version } }),
  },
  RNCNetInfo: silent({
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: { isConnectionExpensive: false },
    }),
  }),
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        insets: { top: 47, bottom: 34, left: 0, right: 0 },
        frame: { x: 0, y: 0, width: 390, height: 844 },
      },
    }),
  },
  RNCWebViewModule: silent(),
  RNDocumentViewer: silent(),
  RNGestureHandlerModule: silent({ install: () => true }),
  RNViewShot: silent(),
  StatusBarManagerCompat: silent(),
};

for (const [name, value] of Object.entries(MODULES)) {
  Object.defineProperty(NativeModules, name, { value });
}

// rendered elements have no native view that could be looked up
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  findNodeHandle: () => 1,
}));

const platform = process.env.PLATFORM ?? '';

/** The app config of a development build in which every host is the local platform. */
const manifest = {
  extra: {
    environment: 'dev',
    settings: {
      ...settings,
      developmentServer: platform,
      fileHost: platform,
      appStore: { ...settings.appStore, lookup: `${platform}/lookup` },
      hosts: {
        ...settings.hosts,
        qvstage: { admin: platform, game: platform, console: platform },
      },
    },
  },
};

const secrets = new Map<string, string>();

class VideoPlayer extends globalThis.expo.SharedObject {
  play() {}
  replace() {}
  async replaceAsync() {}
}

/** Native modules of Expo, by name; jest-expo mocks the others. */
Object.assign(globalThis.expo.modules, {
  // a high version, so that no update dialog appears
  ExpoApplication: { nativeApplicationVersion: '999.0.0' },
  ExpoIap: {
    initConnection: async () => true,
    endConnection: async () => true,
    getStorefront: async () => 'CHN',
    fetchProducts: async () => [
      {
        id: 'com.brellonix.app.qel_6',
        platform: Platform.OS,
        title: '6 QEL',
        displayPrice: '¥6.00',
        price: 6,
        currency: 'CNY',
      },
    ],
  },
  ExpoMediaLibraryNext: { Asset: class {}, Album: class {}, Query: class {} },
  ExpoNativeWechat: { getConstants: () => ({}) },
  ExpoScreenCapture: {
    enableAppSwitcherProtection: done,
    disableAppSwitcherProtection: done,
  },
  ExpoSecureStore: {
    getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
    setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
  },
  ExpoVideo: { VideoPlayer },
  ExponentConstants: { manifest },
  SecretScreen: { set: done },
});

/** The fetch of Node.js, which Expo replaces with one that needs a native module. */
const { originalfetch: nodeFetch } = globalThis as unknown as { originalfetch: typeof fetch };

/** Number of requests in flight. */
export const network = { requests: 0 };

globalThis.fetch = async (...given) => {
  network.requests += 1;
  try {
    const answer = await nodeFetch(...given);
    const body = await answer.arrayBuffer();
    return new Response(body.byteLength ? body : null, answer);
  } finally {
    network.requests -= 1;
  }
};

// as index.ts does on a phone
globalThis.RUNTIME_ENV = manifest.extra.environment;
