import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const RED = COLORS.red;
/** Text colour on the white background of an alert. */
const DARK = '#666666';

/** Title of the alert after the data failed the identity check. */
export function ErrorTitle() {
  const { t } = useTranslation('user');
  return (
    <View style={styles.title}>
      <View style={styles.icon}>
        <SvgIcon name="warn" size={22} color={RED} />
      </View>
      <ThemeAppText
        bold
        accessibilityRole="header"
        fontSize={18}
        lineHeight={24}
        color={RED}
        style={styles.text}
      >
        {t('startingAuth.tips.errorAlertTitle')}
      </ThemeAppText>
    </View>
  );
}

/** Text of that alert: advice on which data to correct. */
export function ErrorTips() {
  const { t } = useTranslation('user');
  const line = { fontSize: 15, lineHeight: 22, color: DARK };
  return (
    <View style={styles.tips}>
      <ThemeAppText {...line}>{t('startingAuth.tips.bankPhoneMatch')}</ThemeAppText>
      <ThemeAppText {...line}>{t('startingAuth.tips.correctInfo')}</ThemeAppText>
      <ThemeAppText {...line} bold color={RED}>
        {t('startingAuth.tips.submitCorrection')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', gap: 8, marginBottom: 14 },
  // as high as the first line of the title
  icon: { height: 24, justifyContent: 'center' },
  text: { flexShrink: 1 },
  tips: { gap: 6 },
});
