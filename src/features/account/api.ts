import type { IpRegion, TradePreferences, UserRecord } from '@/core/api/user';
import { recordsOf, type PageQuery, type PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { knownFollows } from './shared/known-follows';

/** Codes by SMS are sent by `sendPhoneVerifyCode`, codes by e-mail by `sendRegisterEmailCaptcha`. */
type PhoneCode = { phone: string; code: string };
type EmailCode = { email: string; emailCode: string };

/** The answer says whether it is done. */
const DONE = { expects: Boolean };

// ─── Profiles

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

export const getUserProfile = (userId: string) =>
  result(request.get<UserProfile>(path`/community/user-profile/${userId}`));

export const userUpdateProfile = (
  change: { id: string } & ({ avatar: string } | { nickname: string }),
) => result(request.post('/app/user/update/profile', change, { expects: Boolean }));

// ─── Finding others

export type FoundUser = {
  userId: string;
  nickname: string;
  avatar: string;
  /** Whether the user follows them. */
  follow?: boolean;
};

export const getUserPage = (query: PageQuery & { nickname: string }) =>
  knownFollows.learnFrom(
    () => result(request.post<PageResult<FoundUser>>('/system/user/pageInfoForFollow', query)),
    page =>
      recordsOf(page).flatMap(({ userId, follow }) =>
        typeof follow === 'boolean' ? [[userId, follow] as const] : [],
      ),
  );

/** Somebody who can receive a transfer while their `status` is 1. */
export type AllocateUser = {
  id: string;
  username: string;
  nickname: string;
  avatar: string;
  status: number;
  /** As other people may see them. */
  realName?: string;
  phone?: string;
  organizationName?: string;
};

/** Who has exactly this login name or id; no `data` when nobody does. */
export const getAllocateUser = (userNameOrId: string, quiet?: Quiet) =>
  result(
    request.post<AllocateUser[] | null>('/system/user/allocate/exact', { userNameOrId }, quiet),
  );

// ─── Following and blocking others

export const userFollow = (followingId: string) =>
  result(request.post('/community/user-follow/follow', { followingId }));

export const userUnfollow = (followingId: string) =>
  result(request.post('/community/user-follow/unfollow', { followingId }));

export const getUserFollowStatus = (userId: string) =>
  knownFollows.learnFrom(
    () => result(request.post<boolean>('/community/user-follow/getFollowStatus', { userId })),
    followed => [[userId, Boolean(followed)]],
  );

export const blockUser = (blockedUserId: string) =>
  result(request.post('/community/user-block/block', { blockedUserId }));

// ─── Invitations

/** Somebody who registered with the user's code. */
export type InviteeRecord = {
  invitedUserAvatar?: string | null;
  invitedNickname?: string | null;
  invitedPhone?: string | null;
  invitedEmail?: string | null;
  /** From the identity verification, as far as others may see it. */
  inviteUserRealName?: string | null;
  inviteTime: string;
};

/** Both ends in milliseconds since 1970, or both empty. */
export type InviteeQuery = PageQuery & { startTime: number | ''; endTime: number | '' };

export const getInviteUserPage = (query: InviteeQuery) =>
  result(
    request.post<PageResult<InviteeRecord>>('/system/user/page/invite', query, {
      expects: data => Array.isArray((data as Partial<PageResult<unknown>> | null)?.records),
    }),
  );

// ─── Passwords: `password` is always the new one

type NewPassword = { password: string };
type ChangedPassword = NewPassword & { oldPassword: string };

export const getPayPasswordStatus = (quiet?: Quiet) =>
  result(request.post<boolean>('/system/user/pay-password/status', undefined, quiet));

export const setPayPassword = (payPassword: string, quiet?: Quiet) =>
  result(request.post('/system/user/pay-password/save', { payPassword }, { ...DONE, ...quiet }));

export const changePayPasswordV2 = (form: PhoneCode & ChangedPassword, quiet?: Quiet) =>
  result(request.put('/system/user/pay/password/v2', form, { ...DONE, ...quiet }));

export const changePayPasswordByEmail = (form: EmailCode & ChangedPassword, quiet?: Quiet) =>
  result(request.put('/system/user/pay/password/email', form, { ...DONE, ...quiet }));

export const editPasswordV2 = (form: PhoneCode & ChangedPassword, quiet?: Quiet) =>
  result(request.put('/system/user/password/v2', form, { ...DONE, ...quiet }));

export const editPasswordByEmail = (form: EmailCode & ChangedPassword, quiet?: Quiet) =>
  result(request.put('/system/user/password/email', form, { ...DONE, ...quiet }));

export const resetPassword = (form: PhoneCode & NewPassword, quiet?: Quiet) =>
  result(request.post('/system/user/forget/password', form, { ...DONE, ...quiet }));

export const resetPasswordByEmail = (form: EmailCode & NewPassword, quiet?: Quiet) =>
  result(request.post('/system/user/forget/password/email', form, { ...DONE, ...quiet }));

/** Whether this is the login password. */
export const verifyUsablePassword = (username: string, password: string, quiet?: Quiet) =>
  result(
    request.post('/app/user/verifyUsablePassword', { username, password }, { ...DONE, ...quiet }),
  );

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

export const bindLoginPhone = (
  form: { phoneCountryCode: string; phone: string; phoneCode: string },
  quiet?: Quiet,
) => result(request.post<boolean>('/system/user/bindLoginPhone', form, quiet));

/** First step of changing the login phone: the code sent to the new number. */
export const checkPhoneVerifyCode = (form: SmsCode) =>
  result(request.post<boolean>('/system/user/verifyPhoneSmsCode', form, DONE));

/** Second step of that change, by e-mail. */
export const checkEmailVerifyCodeNew = (email: string, emailCode: string, quiet?: Quiet) =>
  result(
    request.post<boolean>(
      '/system/user/verify-phone-secondstep-email',
      { email, emailCode },
      { ...DONE, ...quiet },
    ),
  );

/** Second step of that change, by TOTP code; its last call answers true. */
export const checkPhoneVerifyCodeSecondStepTotp = (form: TotpStep, quiet?: Quiet) =>
  result(
    request.post<TotpStepAnswer | true>('/system/user/verify-phone-secondstep-totp', form, {
      ...DONE,
      ...quiet,
    }),
  );

export const bindLoginEmail = (form: EmailCode, quiet?: Quiet) =>
  result(request.post<boolean>('/system/user/bindLoginEmail', form, quiet));

/** First step of changing the login e-mail: the code sent to the new address. */
export const checkEmailVerifyCodeChange = (email: string, emailCode: string) =>
  result(request.post<boolean>('/system/user/verifyChangeLoginEmail', { email, emailCode }, DONE));

/** Second step of that change, by SMS. */
export const checkEmailVerifyCodeSecondStep = (form: SmsCode, quiet?: Quiet) =>
  result(
    request.post<boolean>('/system/user/verify-email-secondstep-phone', form, {
      ...DONE,
      ...quiet,
    }),
  );

/** Second step of that change, by TOTP code; its last call answers true. */
export const checkEmailVerifyCodeSecondStepTotp = (form: TotpStep, quiet?: Quiet) =>
  result(
    request.post<TotpStepAnswer | true>('/system/user/verify-email-secondstep-totp', form, {
      ...DONE,
      ...quiet,
    }),
  );

export const userWechatStatus = (quiet?: Quiet) =>
  result(request.get<WechatStatus>('/system/user/wechat/app/status', undefined, quiet));

/** `syncProfile`: the account takes over the name and picture of WeChat. */
export const bindWechat = (code: string, syncProfile: boolean, quiet?: Quiet) =>
  result(
    request.post<boolean>(
      '/system/user/wechat/app/bind',
      { code, syncProfile },
      { ...DONE, ...quiet },
    ),
  );

export const unbindWechat = (
  proof: { phone: string; phoneCode: string } | EmailCode,
  quiet?: Quiet,
) => result(request.post<boolean>('/system/user/wechat/app/unbind', proof, { ...DONE, ...quiet }));

// ─── Deleting the account, moving to another organisation

export type MigrationObstacle = { businessType: string; businessTypeDesc?: string };

/** Checks the code sent to the account's phone, and answers with what is still to be settled. */
export const verifyUserLogOff = (proof: PhoneCode) =>
  result(request.get<MigrationObstacle[] | null>('/app/user/verifyUserLogOff', proof));

export const verifyUserLogOffByEmail = (proof: EmailCode) =>
  result(request.post<MigrationObstacle[] | null>('/app/user/verifyUserLogOffByEmail', proof));

/** Gives up what the account still holds. */
export const abandonProperty = () => result(request.get('/app/user/abandonProperty'));

/** Status 2 deletes the account. */
export const changeUserStatus = (id: string, status: number, quiet?: Quiet) =>
  result(request.post<boolean>('/app/user/usable', { id, status }, { ...DONE, ...quiet }));

/** 1 moves to the other organisation, 0 stays. */
export const userMigrationConfirm = (answer: { id: string; status: 0 | 1 }, quiet?: Quiet) =>
  result(request.post('/migration/user/confirm', answer, quiet));

/** What stands in the way of a migration. */
export const userMigrationChecklist = (record: { migrationRecordsItemId: string }) =>
  result(request.post<MigrationObstacle[]>('/migration/user/checklist/statistics', record));

// ─── TOTP codes and preferences

/** What an authenticator app needs: the address of a QR picture, and the key to type instead. */
export type TotpBinding = { qrCodeUrl: string; secretKey: string };

/** `status`: 1 on, 0 off. */
export type TotpSwitch = { username: string; totpCode: string; status: 0 | 1 };

/** The binding counts once `userTotpEnableConfirm` has brought its first code. */
export const enableUserTotp = (username: string) =>
  result(
    request.post<TotpBinding>(
      '/system/user/totp/totp/enable',
      { username },
      { expects: data => Boolean((data as TotpBinding | null)?.secretKey) },
    ),
  );

export const userTotpEnableConfirm = (change: TotpSwitch, quiet?: Quiet) =>
  result(request.post('/system/user/totp/totp/enable/confirm', change, quiet));

export const updateLoginTotpEnabled = (change: TotpSwitch, quiet?: Quiet) =>
  result(request.post('/system/user/totp/login/totp/enable', change, quiet));

export const updatePayTotpEnabled = (change: TotpSwitch, quiet?: Quiet) =>
  result(request.post('/system/user/totp/pay/totp/enable', change, quiet));

export const saveOrderPreference = (preferences: TradePreferences) =>
  result(request.post<boolean>('/order/preference/save', preferences));

/** Fire and forget. */
export const userDeviceSave = (device: { userId: string; phoneModel: string }) =>
  result(request.post('/system/userDevice/save', device, { ignoreError: true }));

// ─── Endpoints that no screen calls at present

export const getUserListPage = (query: PageQuery) =>
  result(request.post<PageResult<UserRecord>>('/system/user/page', query));

export const editPassword = (form: object) => result(request.put('/system/user/password', form));

export const changePayPassword = (form: object) =>
  result(request.put('/system/user/pay/password', form));

export const setPayPasswordV2 = (payPassword: string) =>
  result(request.post('/system/user/pay-password/save/v2', { payPassword }));

export const updatePayPassword = (form: object) =>
  result(request.post('/system/user/pay-password/update', form));

export const changeLoginPhone = (form: object) =>
  result(request.post('/system/user/changeLoginPhone', form, { ignoreError: true }));

export const changeLoginEmail = (form: object) =>
  result(request.post('/system/user/changeLoginEmail', form, { ignoreError: true }));

export const checkEmailVerifyCode = (emailCode: string) =>
  result(request.post('/system/user/verifyChangeLoginPhoneEmail', { emailCode }));

export const checkTotpCode = (form: object) =>
  result(request.post('/system/user/verifyChangeLoginPhoneTotp', form));
