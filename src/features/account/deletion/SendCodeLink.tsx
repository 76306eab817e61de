import { useTranslation } from '@/localisation/i18n';
import { FieldSuffix } from '@/ui/inputs/FieldSuffix';
import { useTheme } from '@/ui/theme/theme';
import type { useSendCode } from './use-send-code';

/** Link at the end of a code field to send a code, with a countdown until it can be resent. */
export function SendCodeLink({
  link,
  color,
}: {
  link: ReturnType<typeof useSendCode>;
  color: string;
}) {
  const { t } = useTranslation('user');
  const { text } = useTheme();
  const { countdown, send } = link;
  const isWaiting = countdown > 0;
  return (
    <FieldSuffix
      disabled={isWaiting}
      style={{ color: isWaiting ? text.textColorSecondary : color }}
      onPress={send}
    >
      {isWaiting
        ? t('userPassword.getVerifyCode.resend', { countdown })
        : t('userPassword.getVerifyCode.get')}
    </FieldSuffix>
  );
}
