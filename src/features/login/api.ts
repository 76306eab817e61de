import type { UserRecord } from '@/core/api/user';
import { BASE_URL } from '@/core/environments';
import type { Quiet } from '@/core/request/carry-out';
import { path } from '@/core/request/path';
import { request, type RequestOptions } from '@/core/request/request';
import { result } from '@/core/request/result';

export type LoginResponse = {
  accessToken: string;
  /** Kept, never sent. */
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

/** Codes and passwords are valid for one request: without a response, it isn't repeated with another TOTP code. */
const LOGIN = { expects: isLogin, ifUnanswered: 'tryAgain' } as const;

/** Every call that ends with a login. */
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

/** `code`: the authorisation code of WeChat. */
export const wechatLogin = ({ code }: { code: string }, headers?: Headers) =>
  requestLogin('/system/auth/wechat/app/login', { code, agreeProtocol: true }, headers);

/** `captchaKey`: the id that the picture was loaded with. */
export const verifyImageCaptcha = (form: { captcha: string; captchaKey: string }) =>
  result(request.post<boolean>('/system/auth/verify/image/captcha', form, { expects: Boolean }));

/** Sends a code to an address that a logged-in user names. */
export const sendEmailCode = (email: string) =>
  result(request.get('/system/email/sendEmailCode', { email }));

/** The screen tells why a code was not sent. */
const SENT = { ignoreError: true, expects: Boolean };

/** Fails with code 3004 for a phone that is not registered. */
export const sendLoginPhoneCaptcha = (phone: string) =>
  result(request.post<boolean>('/system/auth/login/phone/captcha', { phone }, SENT));

/** Fails with code 3004 for an address that is not registered. */
export const sendLoginEmailCaptcha = (email: string) =>
  result(request.post<boolean>('/system/auth/login/email/captcha', { email }, SENT));

/** What proves a change of the login phone or e-mail: 1 a TOTP code, 2 a code to the other of the two. */
export type VerifyType = 1 | 2;

type Binding = {
  /** Nothing is bound, and something may be. */
  canBind: boolean;
  canChange: boolean;
  availableVerifyTypes: VerifyType[];
};

export type LoginAccount = {
  phone: Binding & { phone: string };
  email: Binding & { email: string };
};

export const getUserLoginAccount = (quiet?: Quiet) =>
  result(request.get<LoginAccount>('/system/user/getUserLoginAccount', undefined, quiet));

export type Organization = { id: string; name: string };

/** The organisation into which a code invites; no `data` when there is none. */
export const getOrgByInviteCode = (inviteCode: string) =>
  result(request.get<Organization | null>(path`/system/organization/invite/code/${inviteCode}`));

/**
 * The picture of an image captcha. The app makes the key up, loads the picture as a plain image, and hands
 * in what the user reads with the same key.
 */
export const captchaPicture = (key: string) => `${BASE_URL}/auth/code/image?randomStr=${key}`;

// ─── People whom WeChat or the national network identity vouches for

/** Whether such a person has an account. */
export type ThirdPartyAuthCheckResult = {
  bound: boolean;
  /** The login of the account. */
  loginResponse?: LoginResponse;
  /** With it the person can create an account, soon and once. */
  tempToken?: string;
};

/** The login of a known person, or else the ticket of a new one. */
const isPersonCheck = (data: unknown) => {
  const { bound, loginResponse, tempToken } = (data ?? {}) as Partial<ThirdPartyAuthCheckResult>;
  return bound ? isLogin(loginResponse) : Boolean(tempToken);
};

const checkPerson = (path: string, form: object, headers?: Headers) =>
  result(request.post<ThirdPartyAuthCheckResult>(path, form, { headers, expects: isPersonCheck }));

/** `code`: the authorisation code of WeChat. */
export const checkWechatAccount = (code: string, headers?: Headers) =>
  checkPerson('/third-part-auth/wechet/check', { code, agreeProtocol: true }, headers);

/** Creates an account and logs it in. */
export const wechatRegisterLogin = (tempToken: string, headers?: Headers) =>
  requestLogin(
    '/third-part-auth/wechet/register-login',
    { tempToken, agreeProtocol: true },
    headers,
  );

/** What the network-identity service says of a person, and in answer to which request. */
export type NetCardProof = { bizSeq: string; idCardAuthData: string };

export const checkNetCardAccount = (form: NetCardProof & { agreeProtocol: true }) =>
  checkPerson('/third-part-auth/net-card/check', form);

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

/** Fails with code 5175 for an account whose owner is not verified. */
export const unbindNetCard = (proof: NetCardProof, quiet?: Quiet) =>
  result(
    request.post<boolean>('/third-part-other/net-card/unbind', proof, { ...BINDING, ...quiet }),
  );

export const netCardCheckBindStatus = (quiet?: Quiet) =>
  result(request.post<boolean>('/third-part-other/net-card/check-bind-status', undefined, quiet));

/** True when the person is the owner of the account. */
export const netCardIdentityCardFace = (proof: NetCardProof) =>
  result(request.post<boolean>('/third-part-other/net-card/identity-card-face', proof));

// ─── Endpoints that no screen calls at present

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
