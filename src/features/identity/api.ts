import type { CertificatePhoto } from '@/core/api/user';
import { path } from '@/core/request/path';
import type { Quiet } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { result, settle } from '@/core/request/result';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types';
import type { Organization } from '@/features/login/api';

/** The whole real-name form; an unset text is sent empty. */
export type UserCertificateForm = {
  userId: string;
  /** The platform provider that the user joins, or belongs to already. */
  organizationId?: string;
  name: string;
  /** The number that the bank knows. */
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
  /** Always 0: the kind of document goes with the check of the identity. */
  identifyType: number;
  bankAccountNumber: string;
  userCertificateAttachmentVOList: CertificatePhoto[];
  /** Through which the organisation was found: 8 characters, or empty. */
  inviteCode: string;
};

/** Hands the record in for review. */
export const userCertificate = (form: UserCertificateForm, quiet?: Quiet) =>
  result(request.post('/app/user/certificate/save', form, quiet));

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

export type CertificateCheck = Pick<
  UserCertificateForm,
  'userId' | 'name' | 'phone' | 'idCardNumber' | 'bankAccountNumber' | 'email'
> & {
  /** "01" for the identity card. */
  identityType: string;
};

/** Whether name, phone, identity number and bank account belong to one person. */
export const userCertificateCheck = (check: CertificateCheck) =>
  result(request.post('/system/user/certificate/check', check));

/** How many refused checks the user has left today; 0 or nothing when none. */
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

/** Those among which a user may choose. */
export const certificateOrganizationList = () =>
  result(
    request.get<CertificateOrganization[] | null>('/system/organization/list/user/certificate'),
  );

export type InviteCodeOwner = { passed: boolean; organization?: Organization | null };

/** Whoever owns the code, also an organisation that is not in the list. */
export const getOrgByInviteCodeV2 = (inviteCode: string) =>
  result(
    request.get<InviteCodeOwner | null>(
      path`/system/organization/invite/code/v2/${inviteCode}`,
      undefined,
      { ignoreError: true },
    ),
  );

// ─── Faces

/** "T": the face is that of the person. */
export type FaceVerdict = { passed: string };

export const describeFaceVerify = (certifyId: string) =>
  result(request.post<FaceVerdict | null>('/alicloud/verify/describeFaceVerify', { certifyId }));

export type EkycVerdict = FaceVerdict & {
  /** The stored picture of the document that the person showed. */
  idImage?: string | null;
};

export const describeEkycFaceVerify = (query: { certifyId: string; merchantBizId?: string }) =>
  result(request.post<EkycVerdict | null>('/alicloud/verify/hmtDescribeFaceVerify', query));

// ─── Reading photographed cards

const READING_TIMEOUT_MS = 25_000;

const readCard = <Reading>(address: string, card: LocalFile) =>
  settle<Reading | null>(async () => {
    const part = await files.formPart(card);
    return result(request.upload<Reading | null>(address, part, { timeout: READING_TIMEOUT_MS }));
  });

/** Whatever could be read; without an `id` nothing was. */
export type IdCardReading = {
  name?: string | null;
  /** "男", or anything else for a woman. */
  sex?: string | null;
  id?: string | null;
  /** "1990年3月7日" */
  birth?: string | null;
  address?: string | null;
};

export const idCardOCR = (card: LocalFile) => readCard<IdCardReading>('/cardocr/idcard', card);

export const bankCardOCR = (card: LocalFile) =>
  readCard<{ cardNumber?: string | null }>('/cardocr/bankcard', card);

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
export const getReAuthConfig = (quiet?: Quiet) =>
  result(request.get<number | null>('/system/user/certificate/reAuth/checking', undefined, quiet));

export const getReAuthPhoneCaptcha = (phone: string) =>
  result(request.post('/system/user/certificate/reAuth/phone/captcha', { phone }));

export const checkUserReAuth = (form: ReAuthForm) =>
  result(request.post('/system/user/certificate/reAuth/check', form));

export const updateUserReAuth = (form: ReAuthForm, quiet?: Quiet) =>
  result(request.post('/system/user/certificate/reAuth/update', form, quiet));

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
