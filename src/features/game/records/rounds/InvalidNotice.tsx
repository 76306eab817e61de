import { StyleSheet, View } from 'react-native';
import { MyAlert } from '@/core/overlays/alert';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { InvalidWarning } from './InvalidWarning';

/** Explains why a round is invalid. */
export function InvalidNotice() {
  const { t } = useTranslation('game');
  const { theme, text } = useTheme();
  return (
    <View style={[styles.notice, { backgroundColor: `${theme.highColor}1F` }]}>
      <InvalidWarning />
      <View style={styles.texts}>
        <ThemeAppText bold lineHeight={20}>
          {t('participationDetail.invest.invalidNotice')}
        </ThemeAppText>
        <View style={styles.explanation}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
            {t('participationDetail.invest.invalidExplanation')}
          </ThemeAppText>
          <SvgIcon
            name="authCenterTips"
            size={16}
            color={text.textColorSecondary}
            label={t('participationDetail.invest.invalid')}
            onPress={() => MyAlert.alert('', t('participationDetail.invest.invalidInfo'))}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16 },
  texts: { flex: 1, gap: 4 },
  explanation: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  words: { flexShrink: 1 },
});
