import type { UserRecord } from '@/core/api/user';
import { BASE_URL } from '@/core/environments';
import type { Quiet } from '@/core/request/carry-out';
import { path } from '@/core/request/path';
import { request, type RequestOptions } from '@/core/request/request';
import { result } from '@/core/request/result';
import { isBoolean } from '@/core/type-guards';

export type LoginResponse = {
  accessToken: string;
  /** Stored, but no request sends it at present. */
  refreshToken: string;
  /** True at the account's first login. */
  isFirstRegister: boolean;
  userInfo: UserRecord;
};

/** Login calls pass the header "X-Device-Model". */
type Headers = RequestOptions['headers'];

const isLogin = (data: unknown) => {
  const { accessToken, userInfo } = (data ?? {}) as Partial<LoginResponse>;
  return Boolean(accessToken && userInfo?.id);
};

/** Never repeated automatically, since codes are only valid once. The user may simply try again. */
const LOGIN = { expects: isLogin, ifUnanswered: 'tryAgain' } as const;

/** Request whose response is a session. */
const requestLogin = (path: string, form: object, headers?: Headers) =>
  result(request.post<LoginResponse>(path, form, { headers, ...LOGIN }));

// ─── Registration and login

type RegisterForm = {
  phone: string;
  code: string;
  password: string;
  confirmPassword: string;
  inviteCode: string;
};
type EmailRegisterForm = { email: string; emailCode: string } & Omit<
  RegisterForm,
  'phone' | 'code'
>;
type PasswordLogin = { username: string; password: string; captcha: string; captchaKey: string };

export const register = (form: RegisterForm) =>
  requestLogin('/app/user/register', { ...form, passwordMatch: true });

export const emailRegister = (form: EmailRegisterForm) =>
  requestLogin('/system/auth/register/email', form);

export const loginV3 = (form: PasswordLogin, headers?: Headers) =>
  requestLogin('/system/auth/login/v3', form, headers);

export const loginByPhoneCaptchaV2 = (
  form: { phone: string; phoneCaptcha: string },
  headers?: Headers,
) => requestLogin('/system/auth/login/phone/v2', form, headers);

export const loginByEmailCaptcha = (
  form: { email: string; emailCaptcha: string },
  headers?: Headers,
) => requestLogin('/system/auth/login/email', form, headers);

/** `code`: authorisation code of WeChat. */
export const wechatLogin = ({ code }: { code: string }, headers?: Headers) =>
  requestLogin('/system/auth/wechat/app/login', { code, agreeProtocol: true }, headers);

/** `captchaKey`: id that the picture was loaded with. */
export const verifyImageCaptcha = (form: { captcha: string; captchaKey: string }) =>
  result(request.post<boolean>('/system/auth/verify/image/captcha', form, { expects: Boolean }));

/** Sends a code to an address entered by a logged-in user. */
export const sendEmailCode = (email: string) =>
  result(request.get('/system/email/sendEmailCode', { email }));

/** Options of requests that send a code. The screen shows their errors itself. */
const SENDS_CODE = { ignoreError: true, expects: Boolean };

/** Fails with code 3004 for a phone that is not registered. */
export const sendLoginPhoneCaptcha = (phone: string) =>
  result(request.post<boolean>('/system/auth/login/phone/captcha', { phone }, SENDS_CODE));

/** Fails with code 3004 for an address that is not registered. */
export const sendLoginEmailCaptcha = (email: string) =>
  result(request.post<boolean>('/system/auth/login/email/captcha', { email }, SENDS_CODE));

/** Verification for a change of login phone or e-mail: 1 by TOTP code, 2 by a code sent to the other one. */
export type VerifyType = 1 | 2;

type Binding = {
  /** Nothing is bound yet, and the user may bind it. */
  canBind: boolean;
  canChange: boolean;
  availableVerifyTypes: VerifyType[];
};

export type LoginAccount = {
  phone: Binding & { phone: string };
  email: Binding & { email: string };
};

export const getUserLoginAccount = (quiet?: Quiet) =>
  result(
    request.get<LoginAccount>('/system/user/getUserLoginAccount', undefined, {
      expects: Boolean,
      ...quiet,
    }),
  );

export type Organization = { id: string; name: string };

/** Organisation of an invite code; no data if there is none. */
export const getOrgByInviteCode = (inviteCode: string) =>
  result(request.get<Organization | null>(path`/system/organization/invite/code/${inviteCode}`));

/** Address of a captcha picture. The app generates the key and sends it again with the user's answer. */
export const captchaPicture = (key: string) => `${BASE_URL}/auth/code/image?randomStr=${key}`;

// ─── Login by WeChat or the national network identity

export type ThirdPartyAuthCheckResult = {
  /** Whether the external login is bound to an account. */
  bound: boolean;
  /** Session of that account. */
  loginResponse?: LoginResponse;
  /** Short-lived, single-use token to create an account, if none is bound. */
  tempToken?: string;
};

const isCheckResult = (data: unknown) => {
  const { bound, loginResponse, tempToken } = (data ?? {}) as Partial<ThirdPartyAuthCheckResult>;
  return bound ? isLogin(loginResponse) : Boolean(tempToken);
};

const checkAccount = (path: string, form: object, headers?: Headers) =>
  result(request.post<ThirdPartyAuthCheckResult>(path, form, { headers, expects: isCheckResult }));

/** `code`: authorisation code of WeChat. */
export const checkWechatAccount = (code: string, headers?: Headers) =>
  checkAccount('/third-part-auth/wechet/check', { code, agreeProtocol: true }, headers);

/** Creates an account and logs it in. */
export const wechatRegisterLogin = (tempToken: string, headers?: Headers) =>
  requestLogin(
    '/third-part-auth/wechet/register-login',
    { tempToken, agreeProtocol: true },
    headers,
  );

/** Proof of identity from the network-identity service, with the serial number of the request for it. */
export type NetCardProof = { bizSeq: string; idCardAuthData: string };

export const checkNetCardAccount = (form: NetCardProof & { agreeProtocol: true }) =>
  checkAccount('/third-part-auth/net-card/check', form);

/** Creates an account and logs it in. `birthDate`: "YYYY-MM-DD". */
export const netCardRegisterLogin = (form: {
  tempToken: string;
  agreeProtocol: true;
  phone: string;
  phoneCode: string;
  inviteCode: string;
  birthDate: string;
}) => requestLogin('/third-part-auth/net-card/register-login', form);

const BINDING = { timeout: 30_000, expects: Boolean };

export const bindNetCard = (proof: NetCardProof, quiet?: Quiet) =>
  result(request.post<boolean>('/third-part-other/net-card/bind', proof, { ...BINDING, ...quiet }));

/** Fails with code 5175 if the user's identity is not verified. */
export const unbindNetCard = (proof: NetCardProof, quiet?: Quiet) =>
  result(
    request.post<boolean>('/third-part-other/net-card/unbind', proof, { ...BINDING, ...quiet }),
  );

export const netCardCheckBindStatus = (quiet?: Quiet) =>
  result(
    request.post<boolean>('/third-part-other/net-card/check-bind-status', undefined, {
      // missing data mean neither yes nor no
      expects: isBoolean,
      ...quiet,
    }),
  );

/** True if the proof is that of the account's owner. */
export const netCardIdentityCardFace = (proof: NetCardProof) =>
  result(request.post<boolean>('/third-part-other/net-card/identity-card-face', proof));

// ─── Endpoints that no screen uses at present

export const login = (form: object) => requestLogin('/system/auth/login', form);

export const loginV2 = (form: object) =>
  requestLogin('/system/auth/login/v2', { ...form, isByRegister: false });

export const loginByPhoneCaptcha = (form: object) => requestLogin('/system/auth/login/phone', form);

export const checkTotpStatus = (form: object) =>
  result(request.post('/system/auth/totp/status', form));

export const totpLogin = (form: object) => result(request.post('/system/auth/totp/login', form));

export const enableTotp = (username: string) =>
  result(request.post('/system/auth/totp/enable', { username }));

export const disableTotp = (form: object) =>
  result(request.post('/system/auth/totp/disable', form));
