import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** User record from the login response and "/app/user/info". */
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
  /** 1 if verified through the national network identity. */
  isNetCardCertified?: number;
  organizationId?: string;
  organizationName?: string;
  /** The user's own invite code. */
  userCode?: string;
  ipRegion?: IpRegion;
  realName?: string;
  idCardNumber?: string;
  bankAccountNumber?: string;
  inviteCode?: string;
  userCertificateAttachmentVOList?: CertificatePhoto[];
};

/** Location of the user's IP address. The province is "Reserved" if unknown. */
export type IpRegion = { province?: string };

/** A stored photo of an identity document: 1 front, 2 back. */
export type CertificatePhoto = { type: 1 | 2; url: string };

export type UserMigration = {
  latestMigrationId: string;
  responseDeadline: string;
  /**
   * 1: waiting for the user's answer, 2: agreed to move, 3: chose to stay, 4: not answered in time, 5: about to be
   * carried out, 6: moved, 7: cancelled.
   */
  migrationStatus: number;
  migrationRecordsId: string;
};

export type LatestUserInfo = { userInfo: UserRecord; userMigrationVO?: UserMigration | null };

export const getLatestUserInfo = () =>
  result(
    request.get<LatestUserInfo>('/app/user/info', undefined, {
      ignoreError: true,
      expects: data => Boolean((data as LatestUserInfo | null)?.userInfo),
    }),
  );

/** Accepts missing data, since an account may have no phone number or e-mail address. */
const TEXT = { expects: (data: unknown) => typeof (data ?? '') === 'string' };

export const getUserPhoneNumber = (quiet?: Quiet) =>
  result(request.get<string>('/system/user/phone', undefined, { ...TEXT, ...quiet }));

export const getUserEmail = (quiet?: Quiet) =>
  result(request.get<string>('/system/user/email', undefined, { ...TEXT, ...quiet }));

export type TradePreferences = {
  /** 1 limit order, 2 market order. */
  orderType: number;
  /** Start of the price-change period: 1 the last 24 hours, 2 "UTC 00:00", 3 "UTC+8 00:00". */
  priceLimitStart: number;
  /** Hours, 1 to 24. */
  orderTimeout: number;
  /** Confirmations: 1 on, 2 off. */
  limitPrompt: number;
  marketPrompt: number;
  cancelAllPrompt: number;
  /** 0 red for rise and green for fall, 1 the reverse. */
  indicatorColor: number;
  matchTone: number;
  matchPrompt: number;
};

export const getOrderPreference = () =>
  result(request.get<Partial<TradePreferences>>('/order/preference/detail'));

export type TotpInfo = {
  totpEnabled?: boolean | number;
  loginTotpEnabled?: boolean | number;
  payTotpEnabled?: boolean | number;
};

export const getUserTotpInfo = (quiet?: Quiet) =>
  result(request.get<TotpInfo>('/system/user/totp/totp/info', undefined, quiet));
