import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { COLORS } from '@/ui/theme/tokens';

type Placement = 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';

type Props = {
  /** 0 hides the badge, an empty string doesn't. */
  count?: number | string;
  /** Shows a dot instead of the count. */
  dot?: boolean;
  /** Higher counts are shown as this number and "+". */
  maxCount?: number;
  show?: boolean;
  color?: string;
  textColor?: string;
  /** Style of a badge with a count; dots ignore it. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Corner of the children at which the badge is shown. */
  placement?: Placement;
  /** Offset from that corner, to the right and down. */
  offset?: readonly [x: number, y: number];
  children?: ReactNode;
  onPress?: () => void;
  /** Accessible name: what a press does. */
  label?: string;
};

/** Count or dot, alone or at a corner of its children. */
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
