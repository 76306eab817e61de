import { request, type RequestOptions } from '@/core/request/request';
import { path } from '@/core/request/path';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { result } from '@/core/request/result';

/** The user as login answers and "/app/user/info" send it. */
export type UserRecord = {
  id: string;
  /** Login name: phone or e-mail. */
  username: string;
  nickname: string;
  avatar: string;
  phone: string;
  email: string;
  /** 0 not verified, 1 verified, 2 awaiting review. */
  isCertified: number;
  /** 1 when verified through the national network identity. */
  isNetCardCertified?: number;
  organizationId?: string;
  organizationName?: string;
  /** The user's own invitation code. */
  userCode?: string;
  ipRegion?: IpRegion;
  realName?: string;
  idCardNumber?: string;
  bankAccountNumber?: string;
  inviteCode?: string;
  userCertificateAttachmentVOList?: CertificatePhoto[];
};

/** Where the user's network address lies; "Reserved" stands for an unknown province. */
export type IpRegion = { province?: string };

/** A stored photo of an identity document: 1 front, 2 back. */
export type CertificatePhoto = { type: 1 | 2; url: string };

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

/** Codes by SMS are sent by `sendPhoneVerifyCode`, codes by e-mail by `sendRegisterEmailCaptcha`. */
type PhoneCode = { phone: string; code: string };
type EmailCode = { email: string; emailCode: string };

// ─── Registration and login

type RegisterForm = PhoneCode & { password: string; confirmPassword: string; inviteCode: string };
type EmailRegisterForm = EmailCode & Omit<RegisterForm, keyof PhoneCode>;
type PasswordLogin = { username: string; password: string; captcha: string; captchaKey: string };

export const register = (form: RegisterForm) =>
  result(request.post<LoginResponse>('/app/user/register', { ...form, passwordMatch: true }));

export const emailRegister = (form: EmailRegisterForm) =>
  result(request.post<LoginResponse>('/system/auth/register/email', form));

export const loginV3 = (form: PasswordLogin, headers?: Headers) =>
  result(request.post<LoginResponse>('/system/auth/login/v3', form, { headers }));

export const loginByPhoneCaptchaV2 = (
  form: { phone: string; phoneCaptcha: string },
  headers?: Headers,
) => result(request.post<LoginResponse>('/system/auth/login/phone/v2', form, { headers }));

export const loginByEmailCaptcha = (
  form: { email: string; emailCaptcha: string },
  headers?: Headers,
) => result(request.post<LoginResponse>('/system/auth/login/email', form, { headers }));

/** `code`: the authorisation code of WeChat. */
export const wechatLogin = ({ code }: { code: string }, headers?: Headers) => {
  const form = { code, agreeProtocol: true };
  return result(request.post<LoginResponse>('/system/auth/wechat/app/login', form, { headers }));
};

/** `captchaKey`: the id that the picture was loaded with. */
export const verifyImageCaptcha = (form: { captcha: string; captchaKey: string }) =>
  result(request.post<boolean>('/system/auth/verify/image/captcha', form));

/** Fails with code 3004 for a phone that is not registered. */
export const sendLoginPhoneCaptcha = (phone: string) =>
  result(
    request.post<boolean>('/system/auth/login/phone/captcha', { phone }, { ignoreError: true }),
  );

/** Fails with code 3004 for an address that is not registered. */
export const sendLoginEmailCaptcha = (email: string) =>
  result(
    request.post<boolean>('/system/auth/login/email/captcha', { email }, { ignoreError: true }),
  );

export const sendRegisterEmailCaptcha = (email: string) =>
  result(request.post<boolean>('/system/auth/register/email/captcha', { email }));

export const sendPhoneVerifyCode = (phone: string) =>
  result(request.get<boolean>(path`/mobile/${phone}`));

/** Names of regions by calling code. */
export const getAreaCodes = () => result(request.get<Record<string, string>>('/mobile/area-codes'));

// ─── The user record and profiles

export type UserMigration = {
  latestMigrationId: string;
  /** As the server writes it. */
  responseDeadline: string;
  /** 1 to 7. */
  migrationStatus: number;
  migrationRecordsId: string;
};

export type LatestUserInfo = { userInfo: UserRecord; userMigrationVO?: UserMigration | null };

export type UserProfile = {
  userId: string;
  username: string;
  nickname: string;
  avatar: string;
  organizationName: string;
  followerCnt: number;
  followingCnt: number;
  ipRegion?: IpRegion;
  /** 1 verified. */
  certificationStatus: number;
};

/** What proves a change of the login phone or e-mail: 1 a one-time code, 2 a code to the other of the two. */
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

/** The whole real-name form; an unset text is sent empty. */
export type UserCertificateForm = {
  userId: string;
  organizationId?: string;
  name: string;
  phone: string;
  email: string;
  /** 1 male, 0 female. */
  gender: 0 | 1 | '';
  /** "YYYY-MM-DD" */
  birthdate: string;
  idCardNumber: string;
  nativePlace: string;
  residentialAddress: string;
  mailingAddress: string;
  identifyType: number;
  bankAccountNumber: string;
  userCertificateAttachmentVOList: CertificatePhoto[];
  inviteCode: string;
};

export const getLatestUserInfo = () =>
  result(request.get<LatestUserInfo>('/app/user/info', undefined, { ignoreError: true }));

export const getUserProfile = (userId: string) =>
  result(request.get<UserProfile>(path`/community/user-profile/${userId}`));

export const userUpdateProfile = (
  change: { id: string } & ({ avatar: string } | { nickname: string }),
) => result(request.post('/app/user/update/profile', change));

export const userCertificate = (form: UserCertificateForm) =>
  result(request.post('/app/user/certificate/save', form));

export const getUserPhoneNumber = () => result(request.get<string>('/system/user/phone'));

export const getUserEmail = () => result(request.get<string>('/system/user/email'));

export const getUserLoginAccount = () =>
  result(request.get<LoginAccount>('/system/user/getUserLoginAccount'));

// ─── Passwords: `password` is always the new one

type NewPassword = { password: string };
type ChangedPassword = NewPassword & { oldPassword: string };

export const getPayPasswordStatus = () =>
  result(request.post<boolean>('/system/user/pay-password/status'));

export const setPayPassword = (payPassword: string) =>
  result(request.post('/system/user/pay-password/save', { payPassword }));

export const changePayPasswordV2 = (form: PhoneCode & ChangedPassword) =>
  result(request.put('/system/user/pay/password/v2', form));

export const changePayPasswordByEmail = (form: EmailCode & ChangedPassword) =>
  result(request.put('/system/user/pay/password/email', form));

export const editPasswordV2 = (form: PhoneCode & ChangedPassword) =>
  result(request.put('/system/user/password/v2', form));

export const editPasswordByEmail = (form: EmailCode & ChangedPassword) =>
  result(request.put('/system/user/password/email', form));

export const resetPassword = (form: PhoneCode & NewPassword) =>
  result(request.post('/system/user/forget/password', form));

export const resetPasswordByEmail = (form: EmailCode & NewPassword) =>
  result(request.post('/system/user/forget/password/email', form));

/** Checks the login password before the account is deleted. */
export const verifyUsablePassword = (username: string, password: string) =>
  result(request.post('/app/user/verifyUsablePassword', { username, password }));

// ─── Login phone, login e-mail and WeChat

/** The first call sends both fields empty and is told whether a code is needed, and for which batch. */
type TotpStep = { totpBatchCode: string; totpCode: string };
export type TotpStepAnswer = { needSecondStep: boolean; totpBatchCode: string };

/** `phoneCountryCode`: the calling code as text. */
type SmsCode = { phoneCountryCode: string; phoneNum: string; smsCode: string };

/** The bound profile, where there is one. */
export type WechatStatus = {
  bound: boolean;
  nickname?: string;
  avatarUrl?: string;
  /** WeChat is the account's only sign-in, so it cannot be unbound. */
  phoneAndEmailEmpty?: boolean;
};

export const bindLoginPhone = (form: {
  phoneCountryCode: string;
  phone: string;
  phoneCode: string;
}) => result(request.post<boolean>('/system/user/bindLoginPhone', form));

/** First step of changing the login phone: the code sent to the new number. */
export const checkPhoneVerifyCode = (form: SmsCode) =>
  result(request.post<boolean>('/system/user/verifyPhoneSmsCode', form));

/** Second step of that change, by e-mail. */
export const checkEmailVerifyCodeNew = (email: string, emailCode: string) =>
  result(request.post<boolean>('/system/user/verify-phone-secondstep-email', { email, emailCode }));

/** Second step of that change, by one-time code; its last call answers true. */
export const checkPhoneVerifyCodeSecondStepTotp = (form: TotpStep) =>
  result(request.post<TotpStepAnswer | true>('/system/user/verify-phone-secondstep-totp', form));

export const bindLoginEmail = (form: EmailCode) =>
  result(request.post<boolean>('/system/user/bindLoginEmail', form));

/** First step of changing the login e-mail: the code sent to the new address. */
export const checkEmailVerifyCodeChange = (email: string, emailCode: string) =>
  result(request.post<boolean>('/system/user/verifyChangeLoginEmail', { email, emailCode }));

/** Second step of that change, by SMS. */
export const checkEmailVerifyCodeSecondStep = (form: SmsCode) =>
  result(request.post<boolean>('/system/user/verify-email-secondstep-phone', form));

/** Second step of that change, by one-time code; its last call answers true. */
export const checkEmailVerifyCodeSecondStepTotp = (form: TotpStep) =>
  result(request.post<TotpStepAnswer | true>('/system/user/verify-email-secondstep-totp', form));

export const userWechatStatus = () =>
  result(request.get<WechatStatus>('/system/user/wechat/app/status'));

/** `syncProfile`: the account takes over the name and picture of WeChat. */
export const bindWechat = (code: string, syncProfile: boolean) =>
  result(request.post<boolean>('/system/user/wechat/app/bind', { code, syncProfile }));

export const unbindWechat = (proof: { phone: string; phoneCode: string } | EmailCode) =>
  result(request.post<boolean>('/system/user/wechat/app/unbind', proof));

// ─── Deleting the account, moving to another organisation

export type MigrationObstacle = { businessType: string; businessTypeDesc?: string };

export const verifyUserLogOff = (proof: PhoneCode) =>
  result(request.get('/app/user/verifyUserLogOff', proof));

export const verifyUserLogOffByEmail = (proof: EmailCode) =>
  result(request.post('/app/user/verifyUserLogOffByEmail', proof));

/** Gives up what the account still holds. */
export const abandonProperty = () => result(request.get('/app/user/abandonProperty'));

/** Status 2 deletes the account. */
export const changeUserStatus = (id: string, status: number) =>
  result(request.post<boolean>('/app/user/usable', { id, status }));

/** 1 moves to the other organisation, 0 stays. */
export const userMigrationConfirm = (answer: { id: string; status: 0 | 1 }) =>
  result(request.post('/migration/user/confirm', answer));

/** What stands in the way of a migration. */
export const userMigrationChecklist = (record: { migrationRecordsItemId: string }) =>
  result(request.post<MigrationObstacle[]>('/migration/user/checklist/statistics', record));

// ─── Endpoints that no screen calls at present

export const login = (form: object) =>
  result(request.post<LoginResponse>('/system/auth/login', form));

export const loginV2 = (form: object) =>
  result(request.post<LoginResponse>('/system/auth/login/v2', { ...form, isByRegister: false }));

export const loginByPhoneCaptcha = (form: object) =>
  result(request.post<LoginResponse>('/system/auth/login/phone', form));

export const getUserListPage = (query: PageQuery) =>
  result(request.post<PageResult<UserRecord>>('/system/user/page', query));

export const editPassword = (form: object) => result(request.put('/system/user/password', form));

export const changePayPassword = (form: object) =>
  result(request.put('/system/user/pay/password', form));

export const setPayPasswordV2 = (payPassword: string) =>
  result(request.post('/system/user/pay-password/save/v2', { payPassword }));

export const updatePayPassword = (form: object) =>
  result(request.post('/system/user/pay-password/update', form));

export const checkTotpStatus = (form: object) =>
  result(request.post('/system/auth/totp/status', form));

export const changeLoginPhone = (form: object) =>
  result(request.post('/system/user/changeLoginPhone', form, { ignoreError: true }));

export const changeLoginEmail = (form: object) =>
  result(request.post('/system/user/changeLoginEmail', form, { ignoreError: true }));

export const checkEmailVerifyCode = (emailCode: string) =>
  result(request.post('/system/user/verifyChangeLoginPhoneEmail', { emailCode }));

export const checkTotpCode = (form: object) =>
  result(request.post('/system/user/verifyChangeLoginPhoneTotp', form));
