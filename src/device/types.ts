/** Types of the device services, implemented by both the phone file and its `.web` twin. */
import type { Ref } from 'react';
import type { StyleProp, TextStyle, View, ViewStyle } from 'react-native';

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

/** String values by key. Every method may throw when the storage is not available. */
export type KeyValueStorage = {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  getAllKeys(): string[];
  clear(): void;
};

/** Storage for credentials: the keychain on iOS, the keystore on Android. */
export type SecureStorage = {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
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

export type Clipboard = { copy(text: string): Promise<void>; read(): Promise<string> };

export type Links = {
  /** Opens an address outside the app; false when nothing can open it. */
  open(address: string): Promise<boolean>;
  /** Notifies of links opened while the app is running. */
  subscribe(listener: (address: string) => void): Unsubscribe;
  /** The link that started the app. */
  initial(): Promise<string | null>;
};

export type BackButton = {
  /** Calls the newest listener first and stops at the first one that returns true. */
  subscribe(listener: () => boolean): Unsubscribe;
};

export type DialogFocus = {
  /**
   * Moves the focus into a newly opened dialog. The returned function restores the previous focus.
   */
  enter(dialog: View): () => void;
};

/**
 * Worklet that returns the release velocity of a drag, in points per second. It uses the timestamps
 * of the touch events, so that the result is right on a busy phone, too.
 */
export type FingerSpeed = (drag: { velocityX: number; velocityY: number }) => {
  x: number;
  y: number;
};

export type HardwareKeys = {
  /**
   * Reports keys of a hardware keyboard by name ("7", "Backspace", "Enter") while `pad` is
   * reachable and no text field has the focus. The listener returns true for keys that it handled.
   */
  subscribe(pad: View, listener: (key: string) => boolean): Unsubscribe;
};

/** Message from a page, with the page's origin ("https://host:port"). */
export type WebMessage = { data: string; origin: string };

export type WebViewHandle = {
  /**
   * Sends a text to the page as a `message` event, if the page still has the origin of `address`.
   */
  send(text: string): void;
  /**
   * Calls a global function of the page, if it exists. The browser twin sends a message instead.
   */
  call(name: string, text: string): void;
  /**
   * Runs a script in the page, if it still has the origin of `address`. The browser twin supports
   * same-origin pages only.
   */
  run(script: string): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
  /** Clears the HTTP cache, so that the next load fetches everything again. */
  clearCache(): void;
  /** Takes a screenshot of the page and returns the address of the PNG file. */
  capture(): Promise<string>;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  address: string;
  onMessage?: (message: WebMessage) => void;
  onLoad?: () => void;
  onError?: (description: string) => void;
  /** Reports each navigation, with the current address and whether the page can go back. */
  onNavigate?: (state: { address: string; title: string; canGoBack: boolean }) => void;
  /** Returning false blocks a navigation. Called for links of every scheme, including "tel:". */
  shouldOpen?: (address: string) => boolean;
  /** Script that runs before the page's own scripts. */
  script?: string;
  /** Lets audio and video start without a touch. */
  autoplay?: boolean;
  /**
   * Lets the page use camera and microphone on iOS without a prompt of its own, once the app has
   * the permission. Pages of other hosts still prompt.
   */
  camera?: boolean;
  /** Disables scrolling, bouncing and zooming. */
  fixed?: boolean;
  /** Lets HTTPS pages load images and audio over HTTP on Android, as browsers do. */
  mixedContent?: boolean;
  /** False disables the HTTP cache. */
  cache?: boolean;
  /** Background colour until the page has loaded. */
  backgroundColor?: string;
  /** Enables remote debugging of the page from a connected computer. */
  debuggable?: boolean;
  style?: StyleProp<ViewStyle>;
  label?: string;
};

/** A vector animation in the Lottie format. */
export type AnimationProps = {
  animation: AnimationDocument;
  width: number;
  height: number;
  /** True by default. */
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
};

export type AnimationDocument = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: unknown[];
};

/** Measured height of a text at a given width. */
export type MeasureResult = {
  lineCount: number;
  /** Height up to the end of the last line. */
  height: number;
};

export type MeasuredTextProps = {
  text: string;
  width: number;
  style: TextStyle;
  onMeasured: (size: MeasureResult) => void;
};

/**
 * File on this device, with a "file://" address on a phone and a "blob:" address in the browser.
 */
export type LocalFile = {
  uri: string;
  name: string;
  /** MIME type. */
  type: string;
  /** In bytes; 0 when unknown. */
  size: number;
  width?: number;
  height?: number;
};

/** File as returned by a picker, which may not know all its properties. */
export type PickedFile = { uri: string } & Partial<LocalFile>;

export type PickedPhoto = PickedFile & { width: number; height: number };

export type MediaType = 'photo' | 'video' | 'mixed';

/** Pickers return nothing when the user cancels, and throw when they cannot open. */
export type Pickers = {
  /** Picks up to `limit` items from the photo library; photos by default. */
  photos(limit?: number, mediaType?: MediaType): Promise<PickedPhoto[]>;
  /** Opens the camera. */
  takePhoto(mediaType?: MediaType): Promise<PickedPhoto | undefined>;
  /** Picks one video. iOS converts it to MP4, as its own recordings are QuickTime files. */
  video(): Promise<PickedFile | undefined>;
  /** Picks one document of a MIME type. */
  document(type: string): Promise<PickedFile | undefined>;
};

/**
 * Streams a response into a file in the cache directory. The file gets its final name only when it
 * is complete, and none is created for an error response. With a `body`, the request is a POST.
 */
export type StreamDownload = (
  address: string,
  name: string,
  options: {
    headers?: Readonly<Record<string, string>>;
    body?: string;
    signal: AbortSignal;
    /** Progress from 0 to 1, reported only if the server sends the file size. */
    onProgress?: (part: number) => void;
  },
) => Promise<{ status: number; type: string; uri?: string }>;

export type Region = { x: number; y: number; width: number; height: number };

export type PhotoEdit = {
  /** Area to keep, in pixels of the photo. */
  region?: Region;
  /** Size of the result in pixels. */
  size?: { width: number; height: number };
  /** JPEG quality from 0 to 1; 1 by default. */
  quality?: number;
};

export type HttpAnswer = {
  status: number;
  text: string;
  headers: Readonly<Record<string, string>>;
};

/** File access. The system may empty the cache directory while the app is not running. */
export type Files = {
  /** Copies a file into the cache directory and returns the copy's address. */
  copy(uri: string, name: string): Promise<string>;
  /** Deletes the cached files whose names start with the prefix. */
  clear(prefix: string): Promise<void>;
  /** Address of a file in the cache directory, if it exists. */
  find(name: string): Promise<string | undefined>;
  /** Writes a file into the cache directory. It gets its final name only when it is complete. */
  write(name: string, base64: string): Promise<string>;
  /**
   * Copies the bytes from `start` up to, not including, `end` into a new file in the cache
   * directory.
   */
  slice(uri: string, start: number, end: number, name: string): Promise<string>;
  size(uri: string): Promise<number>;
  /** Reads the whole file as Base64. */
  read(uri: string): Promise<string>;
  /**
   * Deletes a temporary copy made by the app or a picker, if possible. The user's own files are
   * never deleted.
   */
  remove(uri: string): Promise<void>;
  /** File as a part of a multipart form. */
  formPart(file: LocalFile): Promise<Blob>;
  /**
   * Uploads a file with a PUT request, without loading it into memory. Error statuses do not throw.
   */
  put(uri: string, address: string, headers: Record<string, string>): Promise<HttpAnswer>;
};

/** Country of the user's app store. */
export type Storefront = {
  /** Country code of the store account ("SGP"); empty when the store returns none. */
  query(): Promise<string>;
  /** Closes the connection opened by `query`. */
  close(): Promise<void>;
};

export type Wechat = {
  /** Registers the app with WeChat, once per run. Throws when WeChat refuses. */
  register(appId: string, universalLink: string): Promise<void>;
  isInstalled(): Promise<boolean>;
  /**
   * Opens WeChat, where the user authorises the login. Errors contain WeChat's error code, such as
   * "(-2)". The promise may never settle if the user returns to the app without answering.
   */
  authorise(): Promise<WechatResponse>;
  /** Opens WeChat, where the user sends a link to a chat. */
  sharePage(page: SharedPage): Promise<void>;
  /** Reports every response from WeChat. */
  subscribe(listener: (response: WechatResponse) => void): Unsubscribe;
};

export type WechatResponse = {
  /** "SendAuthResp" for an authorisation. */
  type?: string;
  /** -2 the user cancelled, -4 the user refused; 0 or absent on success. */
  errorCode?: number;
  errorStr?: string | null;
  /** The platform exchanges the single-use `code` for the user's identity. */
  data?: { code?: string; state?: string };
};

export type SecretScreen = {
  /**
   * Hides the app's content from screenshots and the app switcher, and ignores touches that pass
   * through other windows.
   */
  set(isSecret: boolean): Promise<void>;
};

/** National network identity, which verifies a person through its own app. */
export type NetworkIdentity = {
  /**
   * Opens the identity app. On iOS the response may only confirm that it was opened; the result
   * then arrives as an event.
   */
  getAuthResult(parameters: WAuthParameters): Promise<WAuthResult>;
  subscribe(listener: (result: WAuthResult) => void): Unsubscribe;
};

export type WAuthParameters = {
  orgID: string;
  appID: string;
  type: string;
  /** Request id of 32 digits. */
  bizSeq: string;
  /** Universal link that returns to this app on iOS. */
  uLink?: string;
};

export type WAuthResult = {
  resultCode: string;
  /** Message that may be shown to the user. */
  resultDesc?: string;
  /** Proof of identity for the platform. Only present on success; never log or show it. */
  idCardAuthData?: string;
  errorMessage?: string;
};

/**
 * Over-the-air updates of the JavaScript code. The system only accepts code with a valid signature.
 */
export type HotUpdateClient = {
  isAvailable(): Promise<boolean>;
  /** Downloads the update and restarts the app. */
  apply(): Promise<void>;
};

/** Values that can be sent as JSON. */
export type AnalyticsProperties = Readonly<
  Record<string, string | number | boolean | null | string[] | undefined>
>;

export type AnalyticsClient = {
  /** Links all later events to the user. */
  identify(userId: string, person?: AnalyticsProperties): void;
  setPersonProperties(person: AnalyticsProperties): void;
  capture(event: string, properties?: AnalyticsProperties): void;
  /** Adds the properties to all later events. */
  register(properties: AnalyticsProperties): void;
  screen(name: string, properties?: AnalyticsProperties): void;
  /** Clears the user and the registered properties. */
  reset(): void;
  /** Sets the user's consent. Nothing is sent without it. */
  allow(allowed: boolean): void;
};

export type AnalyticsSettings = { key: string; host: string };

export type PushEvent = {
  messageID: string;
  title: string;
  content: string;
  notificationEventType: 'notificationArrived' | 'notificationOpened';
};

export type PushListeners = {
  onConnection(connected: boolean): void;
  onNotification(event: PushEvent): void;
  /** Data message without a visible notification. */
  onMessage(message: unknown): void;
};

export type PushSettings = { appKey: string; channel: string; production: boolean };

export type PushClient = {
  /** Passes on the user's consent and disables features that the app does not use. */
  prepare(): void;
  subscribe(listeners: PushListeners): void;
  start(settings: PushSettings): void;
  /** Empty until the device is registered with the push service. */
  registrationId(): Promise<string>;
  setAlias(alias: string): void;
  deleteAlias(): void;
  setTags(tags: string[]): void;
  isEnabled(): Promise<boolean>;
  /** Clears the badge of the app icon and, on Android, the app's notifications in the tray. */
  clearBadge(): void;
};

/** Permission names as the systems define them. */
export type PermissionName =
  | 'CAMERA'
  // iOS
  | 'MICROPHONE'
  | 'PHOTO_LIBRARY'
  | 'PHOTO_LIBRARY_ADD_ONLY'
  | 'LOCATION_WHEN_IN_USE'
  // Android
  | 'RECORD_AUDIO'
  | 'READ_EXTERNAL_STORAGE'
  | 'READ_MEDIA_IMAGES'
  | 'READ_MEDIA_VISUAL_USER_SELECTED'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'ACCESS_FINE_LOCATION'
  | 'ACCESS_COARSE_LOCATION'
  | 'POST_NOTIFICATIONS';

/**
 * `denied` can be requested again, `blocked` can only be changed in the system settings, and
 * `unavailable` means that the device lacks the feature.
 */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(name: PermissionName): Promise<PermissionStatus>;
  /** Requests all permissions and returns the results in the same order. */
  request(names: readonly PermissionName[], rationale?: Rationale): Promise<PermissionStatus[]>;
  /** Opens the app's page in the system settings; throws on failure. */
  openSettings(): Promise<void>;
};

/** Explanation that Android may show before it repeats a request. */
export type Rationale = { title: string; message: string; buttonPositive: string };

// ─── Location

export type PositionFix = {
  latitude: number;
  longitude: number;
  accuracy: number | null;
  altitude: number | null;
  heading: number | null;
  speed: number | null;
  /** Unix time in milliseconds. */
  timestamp: number;
};

export type PositionProblem = 'timeout' | 'unavailable' | 'unknown';

export type PositionOptions = {
  /** In milliseconds. */
  timeout: number;
  /** Maximum age of a cached position, in milliseconds. */
  maximumAge?: number;
  highAccuracy?: boolean;
};

/**
 * Returns the position, or the reason why there is none; never throws. The permission must already
 * be granted.
 */
export type Locate = (
  options: PositionOptions,
) => Promise<
  { fix: PositionFix; problem?: undefined } | { fix?: undefined; problem: PositionProblem }
>;

// ─── Biometrics

export type BiometryKind = 'TouchID' | 'FaceID' | 'Biometrics';

export type Biometrics = {
  /**
   * Kind of sensor; "none" without a sensor or enrolled biometrics. A locked-out sensor still
   * counts.
   */
  kind(): Promise<BiometryKind | 'none'>;
  /** True on success; false when cancelled, refused or locked out. */
  verify(prompt: string, cancelLabel: string): Promise<boolean>;
  /**
   * Creates a key pair whose private key is protected by biometrics, and returns the public key.
   */
  createKeys(): Promise<string>;
  hasKeys(): Promise<boolean>;
  deleteKeys(): Promise<void>;
  /** Signs a text after biometric verification; undefined when that fails. */
  sign(payload: string, prompt: string): Promise<string | undefined>;
};

// ─── Payments

/** `pay` returns Alipay's result code: "9000" paid, "6001" cancelled, "8000" and "6004" unknown. */
export type Alipay = {
  useSandbox(sandbox: boolean): void;
  pay(orderText: string): Promise<string>;
};

export type StoreProduct = {
  id: string;
  title: string;
  /** Price as the store formats it: "¥ 6.00". */
  displayPrice: string;
  /** Numeric price. */
  price: number;
  currency: string;
};

export type StoreTransaction = {
  id: string;
  productId: string;
  /** UUID of the buyer's account, as passed to `purchase`; missing from old transactions. */
  account?: string;
  /** Unix time in milliseconds. */
  date: number;
  /** Original store record, needed to finish the transaction. */
  raw: unknown;
};

export type StoreError = { code: string; message: string; productId?: string };

/** In-app purchases. Results arrive at the listeners, possibly only after the app was restarted. */
export type Store = {
  connect(): Promise<boolean>;
  close(): Promise<void>;
  products(ids: readonly string[]): Promise<StoreProduct[]>;
  /** Opens the store's payment sheet. `account` is a UUID that the transaction will carry. */
  purchase(id: string, account: string): Promise<void>;
  subscribe(
    onTransaction: (transaction: StoreTransaction) => void,
    onError: (error: StoreError) => void,
  ): Unsubscribe;
  /** Paid transactions that are not finished yet. */
  unfinished(): Promise<StoreTransaction[]>;
  /** Marks a transaction as delivered. */
  finish(transaction: StoreTransaction): Promise<void>;
};

// ─── Sharing

export type SharedPage = { title: string; description: string; address: string };

export type Share = {
  /** Shares a text through the system's share sheet. */
  text(message: string, title?: string): Promise<void>;
  /** Shares a file through the system's share sheet. */
  file(uri: string, type: string): Promise<void>;
};

// ─── Camera

export type CameraHandle = {
  take(): Promise<PickedPhoto | undefined>;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  torch?: boolean;
  onReady?: () => void;
  onError?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
};

export type ScannerProps = {
  /** Whether codes are recognised. Each code is reported once. */
  active: boolean;
  onCode: (text: string) => void;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
};

export type VideoProps = {
  address: string;
  onError?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** A style that only browsers support: returned as it is there, and empty on phones. */
export type BrowserStyle = (style: Readonly<Record<string, string | boolean>>) => object;
