import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { hexToRgba } from '@/core/formats/colours';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme/theme';
import type { IAPProduct } from './products';

type Props = { product?: IAPProduct; busy: boolean; onPress: () => unknown };

/** Button with the price of the selected product, fixed at the bottom over the scrolling page. */
export function PaymentButton({ product, busy, onPress }: Props) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  return (
    <View style={styles.footer} pointerEvents="box-none">
      <LinearGradient
        colors={[hexToRgba(bg.bgColorSecondary, 0.1), bg.bgColorSecondary]}
        locations={[0, 0.5]}
        style={StyleSheet.absoluteFill}
        pointerEvents="none"
      />
      <Button
        type="primary"
        fill
        disabled={busy}
        onPress={onPress}
        style={[styles.button, !product && styles.withoutProduct]}
        textStyle={{ fontSize: 16 }}
      >
        {product
          ? t('rechargeIAP.confirmAndPay', { price: product.displayPrice })
          : t('rechargeIAP.pleaseSelect')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 100,
    paddingHorizontal: 24,
    paddingTop: 20,
  },
  button: { height: 48, borderRadius: 24 },
  withoutProduct: { opacity: 0.9 },
});
