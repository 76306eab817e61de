import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { PaymentBadge } from '../shared/PaymentBadge';
import { RechargeTypeEnum } from '../shared/recharge-codes';

/** Payment methods. Alipay is the only one, so it is always selected. */
export function RechargeMode() {
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  return (
    <>
      <ThemeAppText bold>{t('recharge.method')}</ThemeAppText>
      <View role="radio" aria-checked style={[styles.method, { borderColor: primary }]}>
        <PaymentBadge type={RechargeTypeEnum.ALIPAY} size={24} />
        <ThemeAppText>{t('withdraw.rechargeMethods.alipay')}</ThemeAppText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingHorizontal: 16,
    height: 44,
    borderWidth: 1,
    borderRadius: 12,
  },
});
