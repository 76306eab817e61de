import { StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { Divider } from '@/ui/decorations/Divider';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Both are undefined while the rate is unknown. */
type Props = { rate?: number; total?: number };

/** Total price of the entered quantity, with its calculation. */
export function ExchangeInfo({ rate, total }: Props) {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const divider = <Divider style={styles.divider} />;
  return (
    <RadialGradientCanvas backgroundColor={bg.bgColorTertiary} containerStyle={styles.card}>
      <ThemeAppText bold>{t('apply.exchangeInfo')}</ThemeAppText>
      <View style={styles.row}>
        <ThemeAppText fontSize={12} tone="secondary">
          {t('apply.exchangeRate')}
        </ThemeAppText>
        <ThemeAppText>{`${orDash(rate)} ${t('apply.unitYuanPerQel')}`}</ThemeAppText>
      </View>
      {divider}
      <View style={styles.row}>
        <ThemeAppText fontSize={12} tone="secondary">
          {t('apply.exchangeTotal')}
        </ThemeAppText>
        <ThemeAppText
          fontSize={21}
          bold
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.total}
        >
          {`${orDash(total)} ${t('apply.unitYuan')}`}
        </ThemeAppText>
      </View>
      <ThemeAppText fontSize={12} tone="secondary">
        {t('apply.exchangeTip')}
      </ThemeAppText>
      {divider}
      <ThemeAppText fontSize={12}>{t('apply.calculationMethod')}</ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {t('apply.calculationFormula')}
      </ThemeAppText>
    </RadialGradientCanvas>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, marginBottom: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  total: { flexShrink: 1 },
});
