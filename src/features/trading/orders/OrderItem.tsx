import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon, type IconName } from '@/ui/icons/SvgIcon';
import { reachable } from '@/ui/reachable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useRowMotion } from '@/ui/use-row-motion';
import type { TradeOrder } from '../api';
import { OPEN_STATUSES } from './order-tabs';
import { OrderFace } from './OrderFace';

const BAR_HEIGHT = 40;
const RADIUS = 16;
const SPRING = { damping: 15, stiffness: 120, mass: 0.8 };

type Props = {
  order: TradeOrder;
  isExpanded: boolean;
  onToggle: () => void;
  onCancel: (orderId: string) => void;
  onRedirect: (to: 'detail' | 'product', order: TradeOrder) => void;
};

/** Card of an order. A tap reveals its action bar. */
export function OrderItem({ order, isExpanded, onToggle, onCancel, onRedirect }: Props) {
  const { t } = useTranslation('order');
  const { bg } = useTheme();
  const expansion = useRowMotion(isExpanded ? 1 : 0, target => withSpring(target, SPRING));

  const card = useAnimatedStyle(() => ({
    paddingBottom: Math.max(0, BAR_HEIGHT * expansion.get()),
  }));
  const bar = useAnimatedStyle(() => ({ opacity: expansion.get() > 0.01 ? 1 : 0 }));

  return (
    <Animated.View style={card}>
      <Animated.View {...reachable(isExpanded)} style={[styles.bar, bar]}>
        <BarButton
          icon="order"
          text={t('orderList.orderDetail')}
          onPress={() => onRedirect('detail', order)}
        />
        <BarButton
          icon="detail"
          text={t('orderList.productDetail')}
          onPress={() => onRedirect('product', order)}
        />
        {OPEN_STATUSES.includes(order.status) && (
          <BarButton
            icon="refresh"
            text={t('orderList.cancel')}
            onPress={() => onCancel(order.orderId)}
          />
        )}
      </Animated.View>
      <View style={[styles.face, { backgroundColor: bg.bgColorSecondary }]}>
        <Touchable aria-expanded={isExpanded} onPress={onToggle} style={styles.order}>
          <OrderFace order={order} />
        </Touchable>
      </View>
    </Animated.View>
  );
}

type BarButtonProps = { icon: IconName; text: string; onPress: () => void };

function BarButton({ icon, text, onPress }: BarButtonProps) {
  return (
    <Touchable onPress={onPress} style={[styles.button, icon !== 'order' && styles.divided]}>
      <SvgIcon name={icon} size={14} color="#FFFFFF" />
      <ThemeAppText fontSize={12} tone="inverse">
        {text}
      </ThemeAppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  /** Lies behind the front of the card, which uncovers it as the card expands. */
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: BAR_HEIGHT + 2 * RADIUS,
    paddingTop: 2 * RADIUS,
    flexDirection: 'row',
    borderRadius: RADIUS,
    backgroundColor: '#3D84FF',
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  divided: {
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: 'rgba(255, 255, 255, 0.4)',
  },
  /** Stays opaque while the order fades on touch, so that the bar behind it does not show through. */
  face: { borderRadius: RADIUS },
  order: { paddingHorizontal: 16 },
});
