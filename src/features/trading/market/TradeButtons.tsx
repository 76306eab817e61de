import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { OrderDirection } from '../api';
import { SIDES } from '../entry/order-kinds';

type Props = { currencyPair: string; onClick: (side: OrderDirection) => void };

/** Bottom bar of a pair, with buttons for the user's orders, buying and selling. */
export function TradeButtons({ currencyPair, onClick }: Props) {
  const { t } = useTranslation('trade');
  const { bg, theme, primary, text } = useTheme();
  const { push } = useStack();
  const { bottom } = useSafeAreaInsets();
  const [lastPressed, setLastPressed] = useState<OrderDirection>(0);
  const press = (side: OrderDirection) => {
    setLastPressed(side);
    onClick(side);
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 10, backgroundColor: bg.bgColorPrimary }]}>
      <IconButton
        icon={<SvgIcon name="order" color={text.textColorSecondary} size={22} />}
        label={t('market.buttons.order')}
        fontSize={10}
        tone="secondary"
        gap={4}
        touchMargin={10}
        onPress={() => push('OrderList', { currencyPair })}
      />
      <View style={[styles.pill, { backgroundColor: bg.bgColorSecondary }]}>
        {SIDES.map(({ side, label }) => {
          const isHighlighted = side === lastPressed;
          const backgroundColor = side === 0 ? primary : theme.lowColor;
          return (
            <Touchable
              key={side}
              onPress={() => press(side)}
              style={[styles.side, isHighlighted && { backgroundColor }]}
            >
              <ThemeAppText
                bold
                fontSize={16}
                // white text is unreadable on the green button
                color={isHighlighted && side === 1 ? COLORS.page : undefined}
                tone={isHighlighted ? 'inverse' : 'primary'}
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
  pill: { flex: 1, height: 50, flexDirection: 'row', borderRadius: 25, overflow: 'hidden' },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 25 },
});
