import type { SharedPage } from './interaction';
import type { Unsubscribe } from './system';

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
