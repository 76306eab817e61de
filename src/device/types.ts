/** What every device service offers. The phone file and its `.web` twin both build the type named here. */
import type { Ref } from 'react';
import type { StyleProp, TextStyle, View, ViewStyle } from 'react-native';

export type SystemName = 'android' | 'ios';

export type SystemInfo = {
  /** The system whose behaviour the app shows; in the browser a start setting chooses it. */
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

/** What the host side settles before the application starts. */
export type StartSettings = {
  /** Name of the build environment; without one the app runs as production. */
  environment: string | undefined;
  /** Address of a local platform that stands in for every host. */
  localPlatform: string | undefined;
  /** A route to open first, in development only. */
  screen: { name: string; params: Record<string, unknown> | undefined } | undefined;
  /** A link that started the app. */
  link: string | undefined;
  /** Outcomes chosen for simulated outside services, by service name. */
  simulate: Readonly<Record<string, string>>;
};

/** Text values by key. Every operation may throw when the device refuses it. */
export type KeyValueStorage = {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  getAllKeys(): string[];
  clear(): void;
};

/** Credentials, in the keychain or key store of the device. */
export type SecureStorage = {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
};

export type Unsubscribe = () => void;

export type NetworkState = {
  isConnected: boolean;
  isReachable: boolean | null;
  /** "wifi", "cellular" and so on, as the system names it. */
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
  /** Links that reach the running app. */
  subscribe(listener: (address: string) => void): Unsubscribe;
  /** The link that started the app. */
  initial(): Promise<string | null>;
};

export type BackButton = {
  /** Listeners are asked newest first; the first that returns true ends the press. */
  subscribe(listener: () => boolean): Unsubscribe;
};

export type DialogFocus = {
  /** Moves the focus into a dialog that has just opened; the outcome gives it back. */
  enter(dialog: View): () => void;
};

/**
 * Worklet for the end of a drag: how fast the finger went when it was lifted, in points a second. It counts
 * by the times of the touches, so a phone that is busy learns the same.
 */
export type FingerSpeed = (drag: { velocityX: number; velocityY: number }) => {
  x: number;
  y: number;
};

export type HardwareKeys = {
  /**
   * Tells the keys of a real keyboard by their names ("7", "Backspace", "Enter"), as long as `pad` can be
   * reached and no text field takes them. The listener returns true for a key that it used.
   */
  subscribe(pad: View, listener: (key: string) => boolean): Unsubscribe;
};

/** One text from a page, with the origin of the page that sent it ("https://host:port"). */
export type WebMessage = { data: string; origin: string };

export type WebViewHandle = {
  /**
   * Hands a text to the page, which receives it as a `message` event. A page of another
   * origin than that of the address gets nothing.
   */
  send(text: string): void;
  /** Hands a text to a function of the page's window, where there is one. The browser sends it instead. */
  call(name: string, text: string): void;
  /** Runs a script in the page, under the same condition. The browser can do so in pages of its own origin. */
  run(script: string): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
  /** Forgets what was stored of pages, so that the next load asks for all of it. */
  clearCache(): void;
  /** The address of a PNG file that shows the page as it is now. */
  capture(): Promise<string>;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  address: string;
  onMessage?: (message: WebMessage) => void;
  onLoad?: () => void;
  onError?: (description: string) => void;
  /** Where the page stands now, and whether it can go back. */
  onNavigate?: (state: { address: string; title: string; canGoBack: boolean }) => void;
  /** False keeps the page where it is. It is asked about links of every kind, also "tel:". */
  shouldOpen?: (address: string) => boolean;
  /** Runs in the page before its own scripts. */
  script?: string;
  /** Sound and film start without a touch. */
  autoplay?: boolean;
  /** On iOS the page may use camera and microphone as soon as the app may; others ask the user first. */
  camera?: boolean;
  /** The page neither scrolls, bounces nor zooms. */
  fixed?: boolean;
  /** Android loads pictures and sound from unencrypted addresses too, as browsers do. */
  mixedContent?: boolean;
  /** False asks for everything at every load. */
  cache?: boolean;
  /** Colour until the page has one of its own. */
  backgroundColor?: string;
  /** Lets the tools of a connected computer look into the page. */
  debuggable?: boolean;
  style?: StyleProp<ViewStyle>;
  label?: string;
};

/** A vector animation in the Lottie format. */
export type AnimationProps = {
  animation: AnimationDocument;
  width: number;
  height: number;
  /** Starts again at its end; on unless said otherwise. */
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

/** How high a text of some width becomes. */
export type MeasureResult = {
  lineCount: number;
  /** From the top to the end of the last line. */
  height: number;
};

export type MeasuredTextProps = {
  text: string;
  width: number;
  style: TextStyle;
  onMeasured: (size: MeasureResult) => void;
};

/** A file of this device. Its address is a "file://" path on a phone and a "blob:" address in the browser. */
export type LocalFile = {
  uri: string;
  name: string;
  /** MIME type. */
  type: string;
  /** Bytes; 0 when unknown. */
  size: number;
  width?: number;
  height?: number;
};

/** What a picker hands over; it may know less than the file does. */
export type PickedFile = { uri: string } & Partial<LocalFile>;

export type PickedPhoto = PickedFile & { width: number; height: number };

/** What a picker offers. */
export type MediaType = 'photo' | 'video' | 'mixed';

/** Every picker yields nothing when the user cancels, and fails when it cannot open. */
export type Pickers = {
  /** From the library, at most `limit`; photos unless said otherwise. */
  photos(limit?: number, mediaType?: MediaType): Promise<PickedPhoto[]>;
  /** With the camera. */
  takePhoto(mediaType?: MediaType): Promise<PickedPhoto | undefined>;
  /** One video. iOS re-encodes it as MP4, which its own recordings are not. */
  video(): Promise<PickedFile | undefined>;
  /** One document of a MIME type. */
  document(type: string): Promise<PickedFile | undefined>;
};

/**
 * Streams an answer into a file of the cache directory, which stands under its name only when it is whole. There
 * is none when the answer is a refusal. With a body the address is posted to.
 */
export type StreamDownload = (
  address: string,
  name: string,
  options: {
    headers?: Readonly<Record<string, string>>;
    body?: string;
    signal: AbortSignal;
    /** From 0 to 1, where the server says how large the file is. */
    onProgress?: (part: number) => void;
  },
) => Promise<{ status: number; type: string; uri?: string }>;

export type Region = { x: number; y: number; width: number; height: number };

export type PhotoEdit = {
  /** The part to keep, in pixels of the photo. */
  region?: Region;
  /** Size of the outcome in pixels. */
  size?: { width: number; height: number };
  /** JPEG quality from 0 to 1; the best by default. */
  quality?: number;
};

export type HttpAnswer = {
  status: number;
  text: string;
  headers: Readonly<Record<string, string>>;
};

/** The files of the app. The system may empty the cache directory while the app does not run. */
export type Files = {
  /** A copy in the cache directory. */
  copy(uri: string, name: string): Promise<string>;
  /** Deletes the cached files whose names begin so. */
  clear(prefix: string): Promise<void>;
  /** The address of a file in the cache directory, while it exists. */
  find(name: string): Promise<string | undefined>;
  /** Writes a file into the cache directory. It stands under its name only when it is complete. */
  write(name: string, base64: string): Promise<string>;
  /** Copies the bytes from `start` up to `end` into a file of their own in the cache directory. */
  slice(uri: string, start: number, end: number, name: string): Promise<string>;
  size(uri: string): Promise<number>;
  /** All bytes as Base64. */
  read(uri: string): Promise<string>;
  /** Removes a copy that the app or a picker has made, if it can. The user's own files stay. */
  remove(uri: string): Promise<void>;
  /** The file as a part of a multipart form. */
  formPart(file: LocalFile): Promise<Blob>;
  /** Puts the bytes to an address, without holding them in memory. Any status is an answer. */
  put(uri: string, address: string, headers: Record<string, string>): Promise<HttpAnswer>;
};

/** The App Store, as far as the start needs it. */
export type Storefront = {
  /** Code of the country whose store the device buys from ("SGP"); empty when the store names none. */
  query(): Promise<string>;
  /** Ends the connection that the query opened. */
  close(): Promise<void>;
};

export type Wechat = {
  /** Makes the app known to WeChat, once a run. It fails when WeChat refuses. */
  register(appId: string, universalLink: string): Promise<void>;
  isInstalled(): Promise<boolean>;
  /**
   * Opens WeChat, where the user lets the app know who they are. The text of a failure holds WeChat's
   * code, such as "(-2)". It may never end when the user comes back on their own.
   */
  authorise(): Promise<WechatResponse>;
  /** Lets the user send a page to a chat. */
  sharePage(page: SharedPage): Promise<void>;
  /** Whatever WeChat answers, as it comes in. */
  subscribe(listener: (response: WechatResponse) => void): Unsubscribe;
};

export type WechatResponse = {
  /** "SendAuthResp" for an authorisation. */
  type?: string;
  /** -2 the user cancelled, -4 the user refused; 0 or absent on success. */
  errorCode?: number;
  errorStr?: string | null;
  /** `code`: lets the platform ask WeChat once who the user is. */
  data?: { code?: string; state?: string };
};

export type SecretScreen = {
  /** Keeps the app's window out of screenshots and the app switcher, and deaf to touches through other windows. */
  set(isSecret: boolean): Promise<void>;
};

/** The national network identity, which vouches for a person through an app of its own. */
export type NetworkIdentity = {
  /** Opens that app. On iOS the answer may only say that it was opened; the result then comes as an event. */
  getAuthResult(parameters: WAuthParameters): Promise<WAuthResult>;
  subscribe(listener: (result: WAuthResult) => void): Unsubscribe;
};

export type WAuthParameters = {
  orgID: string;
  appID: string;
  type: string;
  /** Tells requests apart; 32 digits. */
  bizSeq: string;
  /** On iOS, the link that leads back to the app. */
  uLink?: string;
};

export type WAuthResult = {
  resultCode: string;
  /** What the user may be told. */
  resultDesc?: string;
  /** Proves to the platform who the person is; present only on success, and for nobody else to see. */
  idCardAuthData?: string;
  errorMessage?: string;
};

/** New application code from the update service. The system takes it only with the right signature. */
export type HotUpdateClient = {
  isAvailable(): Promise<boolean>;
  /** Downloads the new code and restarts the app with it. */
  apply(): Promise<void>;
};

/** Plain values only: they are sent as JSON. */
export type AnalyticsProperties = Readonly<
  Record<string, string | number | boolean | null | string[] | undefined>
>;

export type AnalyticsClient = {
  /** Ties later events to the user. */
  identify(userId: string, person?: AnalyticsProperties): void;
  setPersonProperties(person: AnalyticsProperties): void;
  capture(event: string, properties?: AnalyticsProperties): void;
  /** Adds the properties to every later event. */
  register(properties: AnalyticsProperties): void;
  screen(name: string, properties?: AnalyticsProperties): void;
  /** Forgets the user and the registered properties. */
  reset(): void;
  /** The user has accepted, or not accepted, that anything is sent. Until then nothing is. */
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
  /** A message of data, without a notification. */
  onMessage(message: unknown): void;
};

export type PushSettings = { appKey: string; channel: string; production: boolean };

export type PushClient = {
  /** Tells the client that the user has agreed, and switches off what the app does not use. */
  prepare(): void;
  subscribe(listeners: PushListeners): void;
  start(settings: PushSettings): void;
  /** Empty until the service has registered the device. */
  registrationId(): Promise<string>;
  setAlias(alias: string): void;
  deleteAlias(): void;
  setTags(tags: string[]): void;
  isEnabled(): Promise<boolean>;
  /** Takes the number from the app's icon, and on Android the app's notifications from the tray. */
  clearBadge(): void;
};

/** What the systems call their permissions. */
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
 * `denied`: the user may be asked. `blocked`: only the system's settings change it. `unavailable`: the
 * device has no such thing.
 */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(name: PermissionName): Promise<PermissionStatus>;
  /** Asks for all of them at once; the answers come in the same order. */
  request(names: readonly PermissionName[], rationale?: Rationale): Promise<PermissionStatus[]>;
  /** Opens the app's page in the system's settings; fails when it cannot. */
  openSettings(): Promise<void>;
};

/** What Android may show before it asks again. */
export type Rationale = { title: string; message: string; buttonPositive: string };

// ─── Where the device is

export type PositionFix = {
  latitude: number;
  longitude: number;
  accuracy: number | null;
  altitude: number | null;
  heading: number | null;
  speed: number | null;
  /** Milliseconds since 1970. */
  timestamp: number;
};

export type PositionProblem = 'timeout' | 'unavailable' | 'unknown';

export type PositionOptions = {
  /** Milliseconds. */
  timeout: number;
  /** How old a known fix may be, in milliseconds. */
  maximumAge?: number;
  highAccuracy?: boolean;
};

/** One fix, or why there is none; it never fails. The permission is asked for before. */
export type Locate = (
  options: PositionOptions,
) => Promise<
  { fix: PositionFix; problem?: undefined } | { fix?: undefined; problem: PositionProblem }
>;

// ─── Fingerprint and face

export type BiometryKind = 'TouchID' | 'FaceID' | 'Biometrics';

export type Biometrics = {
  /** What the sensor is called; "none" without a sensor or with nothing enrolled. A lock-out has a sensor. */
  kind(): Promise<BiometryKind | 'none'>;
  /** True when the user has passed. Cancelled, refused and locked out are all false. */
  verify(prompt: string, cancelLabel: string): Promise<boolean>;
  /** Makes a key pair whose private half only the user's finger or face releases; yields the public one. */
  createKeys(): Promise<string>;
  hasKeys(): Promise<boolean>;
  deleteKeys(): Promise<void>;
  /** The signature of a text; nothing when the user does not pass. */
  sign(payload: string, prompt: string): Promise<string | undefined>;
};

// ─── Paying

/** The result code of Alipay: "9000" is paid, "6001" cancelled, "8000" and "6004" not yet known. */
export type Alipay = {
  useSandbox(sandbox: boolean): void;
  pay(orderText: string): Promise<string>;
};

export type StoreProduct = {
  id: string;
  title: string;
  /** As the store writes it: "¥ 6.00". */
  displayPrice: string;
  /** The number behind it. */
  price: number;
  currency: string;
};

export type StoreTransaction = {
  id: string;
  productId: string;
  /** For whom it was bought, as handed to `purchase`; older ones do not say. */
  account?: string;
  /** Milliseconds since 1970. */
  date: number;
  /** What the store itself needs to finish it. */
  raw: unknown;
};

export type StoreError = { code: string; message: string; productId?: string };

/** Purchases through the store of the phone. They end in the listener, perhaps after another start. */
export type Store = {
  connect(): Promise<boolean>;
  close(): Promise<void>;
  products(ids: readonly string[]): Promise<StoreProduct[]>;
  /** Opens the store's own sheet. `account`, a UUID, comes back with the transaction. */
  purchase(id: string, account: string): Promise<void>;
  subscribe(
    onTransaction: (transaction: StoreTransaction) => void,
    onError: (error: StoreError) => void,
  ): Unsubscribe;
  /** Paid, and not yet finished. */
  unfinished(): Promise<StoreTransaction[]>;
  /** Tells the store that the goods are delivered. */
  finish(transaction: StoreTransaction): Promise<void>;
  receipt(): Promise<string>;
};

// ─── Sharing

export type SharedPage = { title: string; description: string; address: string };

export type Share = {
  /** The system's sheet with a text. */
  text(message: string, title?: string): Promise<void>;
  /** The same with a file of this device. */
  file(uri: string, type: string): Promise<void>;
};

// ─── Camera

export type CameraHandle = {
  /** Takes the photo, whole. */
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
  /** Recognises codes only while this is set; a code is told once. */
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
