import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { CURRENCY_SYMBOL_MAP } from '../shared/recharge-codes';
import type { IAPProduct } from './products';
import { TokenPicture, useIsNarrow } from './TokenPicture';

type Look = {
  outline?: readonly [string, string];
  background: readonly [string, string];
  stock: ViewStyle;
  stockText: TextStyle;
};

const LOOKS: Readonly<Record<'soldOut' | 'selected' | 'available', Look>> = {
  soldOut: {
    background: [COLORS.raised, '#606266'],
    stock: { backgroundColor: COLORS.textTertiary },
    stockText: { color: '#FFFFFF' },
  },
  selected: {
    outline: [COLORS.primary, 'rgba(136, 91, 255, 0)'],
    background: ['#3B2E73', '#7650DC'],
    stock: { backgroundColor: '#FDEC7C' },
    stockText: { color: '#3D3D3D' },
  },
  available: {
    // the primary colour at 30% opacity on `COLORS.box`
    background: [COLORS.box, '#423974'],
    stock: { backgroundColor: COLORS.primary },
    stockText: { color: '#FFFFFF' },
  },
};

/** Currency symbol, taken from the store's price text for currencies that the app does not know. */
const symbolOf = ({ currency, displayPrice }: IAPProduct) =>
  CURRENCY_SYMBOL_MAP[currency as 'CNY'] ?? displayPrice.replace(/[\d\s.,]/g, '');

type Props = { product: IAPProduct; isSelected: boolean; onPress: () => void };

/** Tile of a product, with its stock and price. */
export function RechargeOption({ product, isSelected, onPress }: Props) {
  const isNarrow = useIsNarrow();
  const { t } = useTranslation('payment');
  const isSoldOut = product.inventory <= 0;
  const look = isSoldOut ? LOOKS.soldOut : isSelected ? LOOKS.selected : LOOKS.available;
  const tone = isSoldOut ? 'secondary' : 'primary';
  return (
    <Touchable
      disabled={isSoldOut}
      aria-selected={isSelected}
      onPress={onPress}
      touchMargin={10}
      style={styles.tile}
    >
      <LinearGradient
        colors={look.outline ?? look.background}
        style={[styles.background, look.outline && styles.outline]}
      >
        {look.outline && <LinearGradient colors={look.background} style={styles.inside} />}
      </LinearGradient>
      {/* on narrow windows, the text "sold out" needs the whole width */}
      {!(isNarrow && isSoldOut) && <TokenPicture size={30} style={styles.token} />}
      <View style={[styles.stock, look.outline && styles.insideOutline, look.stock]}>
        <AppText style={[styles.stockText, look.stockText]}>
          {isSoldOut
            ? t('rechargeIAP.outOfStock')
            : `${product.inventory} ${t('rechargeIAP.unit')}`}
        </AppText>
      </View>
      <ThemeAppText bold tone={tone} numberOfLines={1}>
        {product.title}
      </ThemeAppText>
      <ThemeAppText fontSize={21} bold tone={tone} numberOfLines={1} adjustsFontSizeToFit>
        {`${symbolOf(product)}${product.price}`}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    height: 102,
    paddingTop: 18,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  background: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  outline: { padding: 2 },
  inside: { flex: 1, borderRadius: 14 },
  stock: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopLeftRadius: 14,
    borderBottomRightRadius: 10,
  },
  insideOutline: { top: 2, left: 2 },
  stockText: { fontSize: 10 },
  token: { position: 'absolute', top: -8, right: -8 },
});
