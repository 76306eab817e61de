import type { CertificatePhoto } from '@/core/api/user';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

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

export const userCertificate = (form: UserCertificateForm) =>
  result(request.post('/app/user/certificate/save', form));

/** Where present, it takes the place of the user's own organisation. */
export type CertificatePreCheck = { organizationId?: string; organizationName?: string };

export const userCertificatePreCheck = (userId: string) =>
  result(
    request.post<CertificatePreCheck | null>(
      '/system/user/certificate/preCheck',
      { userId },
      { ignoreError: true },
    ),
  );

// ─── Confirming the identity again

export type ReAuthForm = {
  name: string;
  /** "01" for the identity card. */
  identityType: string;
  idCardNumber: string;
  bankAccountNumber: string;
  phone: string;
  phoneCaptcha: string;
};

/** 1 when the user must confirm their identity again. */
export const getReAuthConfig = () =>
  result(request.get<number | null>('/system/user/certificate/reAuth/checking'));

export const getReAuthPhoneCaptcha = (phone: string) =>
  result(request.post('/system/user/certificate/reAuth/phone/captcha', { phone }));

export const checkUserReAuth = (form: ReAuthForm) =>
  result(request.post('/system/user/certificate/reAuth/check', form));

export const updateUserReAuth = (form: ReAuthForm) =>
  result(request.post('/system/user/certificate/reAuth/update', form));

// ─── Where the user is

export type LocationCheck = {
  pass: boolean;
  /** A: abroad by position; B: abroad by network address only; X: the check took too long. */
  code?: 'A' | 'B' | 'X';
  ipLocation?: string;
  /** Milliseconds; the server spells it so. */
  checkDuratioin?: number;
};

export const verifyUserLocation = (fix: {
  longitude: number;
  latitude: number;
  /** Milliseconds since 1970. */
  triggerTime: number;
}) => result(request.post<LocationCheck>('/system/location/verify', fix));
