import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';

const STATUS = ['unverified', 'verified', 'pendingReview'] as const;

/** The user, with how their verification stands. */
export function useUserDetail() {
  const { t } = useTranslation();
  const { user, isVerified } = useUserInfo();
  const status = user ? STATUS[user.isCertified] : undefined;
  return {
    user,
    /** Certified, or certified by network identity. */
    isVerified,
    isUnCertified: status === 'unverified',
    certifiedStatusText: status ? t(`status.${status}`) : '',
  };
}
