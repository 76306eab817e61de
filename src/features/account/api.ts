import type { IpRegion, TradePreferences, UserRecord } from '@/core/api/user';
import { recordsOf, type PageQuery, type PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { isBoolean } from '@/core/type-guards';
import { knownFollows } from './shared/known-follows';

/** Sent by `sendPhoneVerifyCode`. */
type PhoneCode = { phone: string; code: string };
/** Sent by `sendRegisterEmailCaptcha`. */
export type EmailCode = { email: string; emailCode: string };

/** For requests whose response data is `true` on success. */
export const DONE = { expects: Boolean };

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
  /** 1 if the identity is verified. */
  certificationStatus: number;
};

export const getUserProfile = (userId: string) =>
  result(request.get<UserProfile>(path`/community/user-profile/${userId}`));

export const userUpdateProfile = (
  change: { id: string } & ({ avatar: string } | { nickname: string }),
) => result(request.post('/app/user/update/profile', change, { expects: Boolean }));

// ─── Searching users

export type FoundUser = {
  userId: string;
  nickname: string;
  avatar: string;
  /** Whether the logged-in user follows this user. */
  follow?: boolean;
};

export const getUserPage = (query: PageQuery & { nickname: string }) =>
  knownFollows.updateFrom(
    () => result(request.post<PageResult<FoundUser>>('/system/user/pageInfoForFollow', query)),
    page =>
      recordsOf(page).flatMap(({ userId, follow }) =>
        typeof follow === 'boolean' ? [[userId, follow] as const] : [],
      ),
  );

/** Can receive transfers if `status` is 1. */
export type AllocateUser = {
  id: string;
  username: string;
  nickname: string;
  avatar: string;
  status: number;
  /** Partly masked, as shown to other users. */
  realName?: string;
  phone?: string;
  organizationName?: string;
};

/** Users with exactly this login name or id; no data if there are none. */
export const getAllocateUser = (userNameOrId: string, quiet?: Quiet) =>
  result(
    request.post<AllocateUser[] | null>('/system/user/allocate/exact', { userNameOrId }, quiet),
  );

// ─── Following and blocking users

export const userFollow = (followingId: string, quiet?: Quiet) =>
  result(request.post('/community/user-follow/follow', { followingId }, quiet));

export const userUnfollow = (followingId: string, quiet?: Quiet) =>
  result(request.post('/community/user-follow/unfollow', { followingId }, quiet));

export const getUserFollowStatus = (userId: string, quiet?: Quiet) =>
  knownFollows.updateFrom(
    () =>
      result(request.post<boolean>('/community/user-follow/getFollowStatus', { userId }, quiet)),
    followed => [[userId, Boolean(followed)]],
  );

export const blockUser = (blockedUserId: string) =>
  result(request.post('/community/user-block/block', { blockedUserId }));

// ─── Invitations

/** User who registered with the logged-in user's invite code. */
export type InviteeRecord = {
  invitedUserAvatar?: string | null;
  invitedNickname?: string | null;
  invitedPhone?: string | null;
  invitedEmail?: string | null;
  /** Masked real name from the identity verification. */
  inviteUserRealName?: string | null;
  inviteTime: string;
};

/** Times in milliseconds since 1970. Both are empty without a date filter. */
export type InviteeQuery = PageQuery & { startTime: number | ''; endTime: number | '' };

export const getInviteUserPage = (query: InviteeQuery) =>
  result(
    request.post<PageResult<InviteeRecord>>('/system/user/page/invite', query, {
      expects: data => Array.isArray((data as Partial<PageResult<unknown>> | null)?.records),
    }),
  );

// ─── Passwords (`password` is always the new one)

type NewPassword = { password: string };
type ChangedPassword = NewPassword & { oldPassword: string };

export const getPayPasswordStatus = (quiet?: Quiet) =>
  result(
    request.post<boolean>('/system/user/pay-password/status', undefined, {
      // missing data mean neither yes nor no
      expects: isBoolean,
      ...quiet,
    }),
  );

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

/** Checks the login password. */
export const verifyUsablePassword = (username: string, password: string, quiet?: Quiet) =>
  result(
    request.post('/app/user/verifyUsablePassword', { username, password }, { ...DONE, ...quiet }),
  );

// ─── Deletion of the account, migration to another organisation

export type MigrationObstacle = { businessType: string; businessTypeDesc?: string };

/** Checks the code sent to the account's phone. Returns what must be settled before the deletion. */
export const verifyUserLogOff = (proof: PhoneCode) =>
  result(request.get<MigrationObstacle[] | null>('/app/user/verifyUserLogOff', proof));

export const verifyUserLogOffByEmail = (proof: EmailCode) =>
  result(request.post<MigrationObstacle[] | null>('/app/user/verifyUserLogOffByEmail', proof));

/** Gives up all assets of the account. */
export const abandonProperty = () => result(request.get('/app/user/abandonProperty'));

/** Status 2 requests the deletion of the account. */
export const changeUserStatus = (id: string, status: number, quiet?: Quiet) =>
  result(request.post<boolean>('/app/user/usable', { id, status }, { ...DONE, ...quiet }));

/** Status 1 accepts the migration, 0 declines it. */
export const userMigrationConfirm = (answer: { id: string; status: 0 | 1 }, quiet?: Quiet) =>
  result(request.post('/migration/user/confirm', answer, quiet));

/** What must be settled before a migration. */
export const userMigrationChecklist = (record: { migrationRecordsItemId: string }) =>
  result(request.post<MigrationObstacle[]>('/migration/user/checklist/statistics', record));

// ─── TOTP codes and preferences

/** Setup of an authenticator app: address of a QR code picture, and the key to type instead. */
export type TotpBinding = { qrCodeUrl: string; secretKey: string };

/** `status`: 1 on, 0 off. */
export type TotpSwitch = { username: string; totpCode: string; status: 0 | 1 };

/** The binding only becomes active once `userTotpEnableConfirm` has sent a first code. */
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

export const userDeviceSave = (device: { userId: string; phoneModel: string }) =>
  result(request.post('/system/userDevice/save', device, { ignoreError: true }));

// ─── Endpoints that no screen uses at present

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
