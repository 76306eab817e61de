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
