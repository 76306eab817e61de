export type SystemName = 'android' | 'ios';

export type SystemInfo = {
  /** In the browser, the start setting `os` chooses which system's behaviour the app shows. */
  os: SystemName;
  /** True in the browser, where device services are simulated. */
  simulated: boolean;
  brand: string;
  manufacturer: string;
  model: string;
  systemVersion: string;
  appVersion: string;
  buildNumber: string;
  bundleId: string;
  isEmulator: boolean;
  isTablet: boolean;
};

/** Settings that are read before the app starts. */
export type StartSettings = {
  /** Name of the build environment; production by default. */
  environment: string | undefined;
  /** Address of a local platform that replaces every server host. */
  localPlatform: string | undefined;
  /** A route to open first, in development only. */
  screen: { name: string; params: Record<string, unknown> | undefined } | undefined;
  /** A link that started the app. */
  link: string | undefined;
  /** Outcomes chosen for simulated outside services, by service name. */
  simulate: Readonly<Record<string, string>>;
};

export type Unsubscribe = () => void;

export type NetworkState = {
  isConnected: boolean;
  isReachable: boolean | null;
  /** Connection type as the system names it, such as "wifi" or "cellular". */
  type: string;
};

export type Network = {
  current(): Promise<NetworkState>;
  subscribe(listener: (state: NetworkState) => void): Unsubscribe;
};

export type SecretScreen = {
  /**
   * Hides the app's content from screenshots and the app switcher, and ignores touches that pass
   * through other windows.
   */
  set(isSecret: boolean): Promise<void>;
};

/**
 * Over-the-air updates of the JavaScript code. The system only accepts code with a valid signature.
 */
export type HotUpdateClient = {
  isAvailable(): Promise<boolean>;
  /**
   * Downloads the update, which can take minutes, and then restarts the app if the user still wants
   * it. Otherwise the next start uses the update.
   */
  apply(isWanted: () => boolean): Promise<void>;
};
