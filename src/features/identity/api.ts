import type { CertificatePhoto } from '@/core/api/user';
import { path } from '@/core/request/path';
import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result, settle } from '@/core/request/result';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';
import type { Organization } from '@/features/login/api';

/** Identity record, as submitted for review. Unset texts are empty, not missing. */
export type UserCertificateForm = {
  userId: string;
  /** Platform provider that the user joins or already belongs to. */
  organizationId?: string;
  name: string;
  /** Number registered with the bank. */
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
  /** Always 0. The document type is sent with the identity check instead. */
  identifyType: number;
  bankAccountNumber: string;
  userCertificateAttachmentVOList: CertificatePhoto[];
  /** Code that the organisation was found by: 8 characters, or empty. */
  inviteCode: string;
};

/** Submits the record for review. */
export const userCertificate = (form: UserCertificateForm, quiet?: Quiet) =>
  result(request.post('/app/user/certificate/save', form, quiet));

/** If present, the organisation replaces the user's own. */
export type CertificatePreCheck = { organizationId?: string; organizationName?: string };

export const userCertificatePreCheck = (userId: string) =>
  result(
    request.post<CertificatePreCheck | null>(
      '/system/user/certificate/preCheck',
      { userId },
      { ignoreError: true },
    ),
  );

export type CertificateCheck = Pick<
  UserCertificateForm,
  'userId' | 'name' | 'phone' | 'idCardNumber' | 'bankAccountNumber' | 'email'
> & {
  /** Document type, a value of `ID_TYPE_LIST`. */
  identityType: string;
};

/** Checks whether name, phone, document number and bank account belong to the same person. */
export const userCertificateCheck = (check: CertificateCheck) =>
  result(request.post('/system/user/certificate/check', check));

/** Number of checks that may still fail today; 0 or null if none. */
export const userCertificateCheckRemainingCount = (userId: string) =>
  result(
    request.get<number | null>(
      path`/system/user/certificate/check/remainingCount/${userId}`,
      undefined,
      { ignoreError: true },
    ),
  );

// ─── Organisations

/** The organisation's own invite code may be empty. */
export type CertificateOrganization = Organization & { inviteCode?: string | null };

/** Organisations that a user may join. */
export const certificateOrganizationList = () =>
  result(
    request.get<CertificateOrganization[] | null>('/system/organization/list/user/certificate'),
  );

export type InviteCodeOwner = { passed: boolean; organization?: Organization | null };

/** Finds the organisation of an invite code, including those that are not listed. */
export const getOrgByInviteCodeV2 = (inviteCode: string) =>
  result(
    request.get<InviteCodeOwner | null>(
      path`/system/organization/invite/code/v2/${inviteCode}`,
      undefined,
      { ignoreError: true },
    ),
  );

// ─── Face verification

/** `passed` is "T" if the face matches. */
export type FaceVerdict = { passed: string };

export const describeFaceVerify = (certifyId: string) =>
  result(
    request.post<FaceVerdict>(
      '/alicloud/verify/describeFaceVerify',
      { certifyId },
      { expects: Boolean },
    ),
  );

export type EkycVerdict = FaceVerdict & {
  /** Stored picture of the document shown during the check. */
  idImage?: string | null;
};

export const describeEkycFaceVerify = (query: { certifyId: string; merchantBizId?: string }) =>
  result(
    request.post<EkycVerdict>('/alicloud/verify/hmtDescribeFaceVerify', query, {
      expects: Boolean,
    }),
  );

// ─── Card recognition

const RECOGNITION_TIMEOUT_MS = 25_000;

const readCard = <Reading>(address: string, card: LocalFile) =>
  settle<Reading | null>(async () => {
    const part = await files.formPart(card);
    return result(
      request.upload<Reading | null>(address, part, { timeout: RECOGNITION_TIMEOUT_MS }),
    );
  });

/** Recognised data. Without an `id`, the recognition failed. */
export type IdCardReading = {
  name?: string | null;
  /** "男" for male; any other text means female. */
  sex?: string | null;
  id?: string | null;
  /** "1990年3月7日" */
  birth?: string | null;
  address?: string | null;
};

export const idCardOCR = (card: LocalFile) => readCard<IdCardReading>('/cardocr/idcard', card);

export const bankCardOCR = (card: LocalFile) =>
  readCard<{ cardNumber?: string | null }>('/cardocr/bankcard', card);

// ─── Re-authentication

export type ReAuthForm = {
  name: string;
  /** Document type, a value of `ID_TYPE_LIST`. */
  identityType: string;
  idCardNumber: string;
  bankAccountNumber: string;
  phone: string;
  phoneCaptcha: string;
};

/** 1 if the user must confirm their identity again. */
export const getReAuthConfig = (quiet?: Quiet) =>
  result(request.get<number | null>('/system/user/certificate/reAuth/checking', undefined, quiet));

export const getReAuthPhoneCaptcha = (phone: string) =>
  result(request.post('/system/user/certificate/reAuth/phone/captcha', { phone }));

export const checkUserReAuth = (form: ReAuthForm) =>
  result(request.post('/system/user/certificate/reAuth/check', form));

export const updateUserReAuth = (form: ReAuthForm, quiet?: Quiet) =>
  result(request.post('/system/user/certificate/reAuth/update', form, quiet));

// ─── Location

export type LocationCheck = {
  pass: boolean;
  /** A: the position is abroad; B: only the IP address is abroad; X: the check timed out. */
  code?: 'A' | 'B' | 'X';
  ipLocation?: string;
  /** In milliseconds. The misspelling is the server's. */
  checkDuratioin?: number;
};

export const verifyUserLocation = (fix: {
  longitude: number;
  latitude: number;
  /** Time of the position, in milliseconds since 1970. */
  triggerTime: number;
}) => result(request.post<LocationCheck>('/system/location/verify', fix));
