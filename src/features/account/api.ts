import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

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
