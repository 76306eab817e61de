import { useTranslation } from '@/localisation/i18n';
import { ResendRow as Row } from '@/ui/inputs/ResendRow';
import type { LoginType } from './account-kinds';

/** Seconds between two codes. */
export const RESEND_PAUSE_S = 60;

type Props = {
  type: LoginType;
  /** Where the code was sent. */
  account: string;
  /** Seconds until another code may be asked for. */
  countdown: number;
  onResend: () => unknown;
};

/** What to do about a login code that does not arrive. */
export function ResendRow({ type, account, countdown, onResend }: Props) {
  const { t } = useTranslation('login');
  const tips = {
    phone: () => [
      t('verifyCode.notReceivedTips.phone.check', { phone: account }),
      t('verifyCode.notReceivedTips.phone.intercept'),
    ],
    email: () => [
      t('verifyCode.notReceivedTips.email.check', { email: account }),
      t('verifyCode.notReceivedTips.email.intercept'),
    ],
  };
  const isWaiting = countdown > 0;
  return (
    <Row
      question={t('verifyCode.notReceived')}
      tips={tips[type]()}
      resend={
        isWaiting ? t('verifyCode.resendAfter', { count: countdown }) : t('verifyCode.resend')
      }
      isWaiting={isWaiting}
      onResend={onResend}
    />
  );
}
