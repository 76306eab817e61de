import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { OrderDirection } from '../api';

type Props = { currencyPair: string; onClick: (side: OrderDirection) => void };

const SIDES = [
  { side: 0, label: 'trade:market.switch.buy' },
  { side: 1, label: 'trade:market.switch.sell' },
] as const;

/** The bottom bar of a pair: to its orders, and to the order sheet. */
export function TradeButtons({ currencyPair, onClick }: Props) {
  const { t } = useTranslation('trade');
  const { bg, theme, primary, text } = useTheme();
  const { push } = useStack();
  const { bottom } = useSafeAreaInsets();
  const [last, setLast] = useState<OrderDirection>(0);
  const press = (side: OrderDirection) => {
    setLast(side);
    onClick(side);
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 10, backgroundColor: bg.bgColorPrimary }]}>
      <Touchable
        touchMargin={10}
        onPress={() => push('OrderList', { currencyPair })}
        style={styles.orders}
      >
        <SvgIcon name="order" color={text.textColorSecondary} size={22} />
        <ThemeAppText fontSize={10} tone="secondary">
          {t('market.buttons.order')}
        </ThemeAppText>
      </Touchable>
      <View style={[styles.pill, { backgroundColor: bg.bgColorSecondary }]}>
        {SIDES.map(({ side, label }) => {
          const isLast = side === last;
          const ground = side === 0 ? primary : theme.lowColor;
          return (
            <Touchable
              key={side}
              onPress={() => press(side)}
              style={[styles.side, isLast && { backgroundColor: ground }]}
            >
              <ThemeAppText
                bold
                fontSize={16}
                // white cannot be read on the green
                color={isLast && side === 1 ? COLORS.page : undefined}
                tone={isLast ? 'inverse' : 'primary'}
              >
                {t(label)}
              </ThemeAppText>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    paddingTop: 10,
    paddingHorizontal: 24,
  },
  orders: { alignItems: 'center', gap: 4 },
  pill: { flex: 1, height: 50, flexDirection: 'row', borderRadius: 25, overflow: 'hidden' },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 25 },
});
