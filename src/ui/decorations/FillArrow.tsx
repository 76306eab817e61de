import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { TouchableDrawing, type Press } from './TouchableDrawing';

type Direction = 'up' | 'down' | 'left' | 'right';

type FillArrowProps = Press & {
  direction?: Direction;
  /** Length of the base. */
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
};

/** Draws a triangle with the borders of an empty box: one coloured, the two next to it transparent. */
const triangle = (direction: Direction, size: number, color: string): ViewStyle => {
  const side = size / 2;
  const tall = size / 1.5;
  const clear = 'transparent';
  const beside = { borderLeftWidth: side, borderRightWidth: side };
  const above = { borderTopWidth: side, borderBottomWidth: side };
  return {
    up: { ...beside, borderBottomWidth: tall, borderColor: clear, borderBottomColor: color },
    down: { ...beside, borderTopWidth: tall, borderColor: clear, borderTopColor: color },
    left: { ...above, borderRightWidth: tall, borderColor: clear, borderRightColor: color },
    right: { ...above, borderLeftWidth: tall, borderColor: clear, borderLeftColor: color },
  }[direction];
};

/** Solid triangle. */
export function FillArrow(props: FillArrowProps) {
  const { direction = 'down', size = 10, color, style, ...press } = props;
  const { textColor } = useTheme().theme;
  return (
    <TouchableDrawing {...press}>
      <View style={[{ alignItems: 'center', justifyContent: 'center' }, style]}>
        <View style={[{ width: 0, height: 0 }, triangle(direction, size, color ?? textColor)]} />
      </View>
    </TouchableDrawing>
  );
}
