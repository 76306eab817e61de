import { useTranslation } from '@/localisation/i18n';
import { ResendRow as Row } from '@/ui/inputs/ResendRow';
import type { LoginType } from './account-kinds';

type Props = {
  type: LoginType;
  /** Phone number or e-mail address that the code was sent to. */
  account: string;
  /** Seconds until another code may be requested. */
  countdown: number;
  onResend: () => unknown;
};

/** Help for a login code that does not arrive: tips, and a link to resend it. */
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
