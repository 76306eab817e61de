import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** The user as login answers and "/app/user/info" send it. */
export type UserRecord = {
  id: string;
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
  userCode?: string;
  ipRegion?: { province?: string };
  realName?: string;
  idCardNumber?: string;
  bankAccountNumber?: string;
  inviteCode?: string;
  userCertificateAttachmentVOList?: unknown[];
};

export type LoginResponse = {
  accessToken: string;
  refreshToken: string;
  isFirstRegister: boolean;
  userInfo: UserRecord;
};

export const getUserPhoneNumber = () => result(request.get<string>('/system/user/phone'));

export const getUserEmail = () => result(request.get<string>('/system/user/email'));
