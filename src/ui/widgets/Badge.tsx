import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { COLORS } from '@/ui/theme/tokens';

type Placement = 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';

type Props = {
  /** Nothing shows for 0; a text always shows. */
  count?: number | string;
  /** A dot in place of the count. */
  dot?: boolean;
  /** Larger counts show as this one and "+". */
  maxCount?: number;
  show?: boolean;
  color?: string;
  textColor?: string;
  /** Style of the bubble, not of the dot. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The corner of the children at which the badge sits. */
  placement?: Placement;
  /** Shift from that corner, to the right and downwards. */
  offset?: readonly [x: number, y: number];
  /** What carries the badge. */
  children?: ReactNode;
  onPress?: () => void;
  /** What a press does, for those who use a screen reader. */
  label?: string;
};

/** A count or a dot, alone or on a corner of something. */
export function Badge({ children, ...props }: Props) {
  const { placement = 'topRight', offset: [x, y] = [0, 0] } = props;
  const badge = drawingOf(props);
  if (!children) return badge;
  return (
    <Carrier onPress={props.onPress} label={props.label}>
      {children}
      {badge && (
        <View
          pointerEvents="none"
          style={[
            styles.placed,
            CORNERS[placement],
            { transform: [{ translateX: x }, { translateY: y }] },
          ]}
        >
          {badge}
        </View>
      )}
    </Carrier>
  );
}

const drawingOf = (props: Props) => {
  const { count = 0, dot, maxCount = 99, show = true, color: backgroundColor = COLORS.red } = props;
  if (!show) return null;
  if (dot) return <View style={[styles.dot, { backgroundColor }]} />;
  const isNumber = typeof count === 'number';
  if (isNumber && !(count > 0)) return null;
  return (
    <View style={[styles.bubble, { backgroundColor }, props.style]}>
      <AppText style={[styles.count, { color: props.textColor ?? '#fff' }, props.textStyle]}>
        {isNumber && count > maxCount ? `${maxCount}+` : count}
      </AppText>
    </View>
  );
};

type CarrierProps = Pick<Props, 'onPress' | 'label' | 'children'>;

function Carrier({ onPress, label, children }: CarrierProps) {
  if (!onPress) return <View style={styles.carrier}>{children}</View>;
  return (
    <Touchable accessibilityLabel={label} onPress={onPress} style={styles.carrier}>
      {children}
    </Touchable>
  );
}

const CORNERS: Readonly<Record<Placement, ViewStyle>> = {
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
};

const styles = StyleSheet.create({
  carrier: { alignSelf: 'flex-start' },
  placed: { position: 'absolute' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  bubble: {
    minWidth: 24,
    minHeight: 24,
    borderRadius: 30,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
});
