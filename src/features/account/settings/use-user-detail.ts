import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';

const STATUS = ['unverified', 'verified', 'pendingReview'] as const;

/** User record with the status of the identity verification. */
export function useUserDetail() {
  const { t } = useTranslation();
  const { user, isVerified } = useUserInfo();
  const status = user ? STATUS[user.isCertified] : undefined;
  return {
    user,
    /** Verified by documents or by network identity. */
    isVerified,
    isUnCertified: status === 'unverified',
    certifiedStatusText: status ? t(`status.${status}`) : '',
  };
}
