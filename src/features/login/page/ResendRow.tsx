import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { Tooltip } from '@/ui/overlays/Tooltip';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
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

/** What to do about a code that does not arrive. */
export function ResendRow({ type, account, countdown, onResend }: Props) {
  const { t } = useTranslation('login');
  const { text, secondary } = useTheme();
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
    <View style={styles.row}>
      <Tooltip color={text.textColorSecondary} text={tips[type]().join('\n')}>
        {t('verifyCode.notReceived')}
      </Tooltip>
      <Touchable
        touchMargin={10}
        disabled={isWaiting}
        onPress={onResend}
        style={isWaiting && styles.waiting}
      >
        <ThemeAppText lineHeight={20} color={secondary} style={styles.seconds}>
          {isWaiting ? t('verifyCode.resendAfter', { count: countdown }) : t('verifyCode.resend')}
        </ThemeAppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  waiting: { opacity: 0.5 },
  // the words stay where they are while the number changes
  seconds: { fontVariant: ['tabular-nums'] },
});
