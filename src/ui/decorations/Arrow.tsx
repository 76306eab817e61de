import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '@/ui/theme/theme';
import { TouchableDrawing, type Press } from './TouchableDrawing';

type ArrowProps = Press & {
  direction?: 'left' | 'right' | 'up' | 'down';
  /** Length of the longer side. */
  size?: number;
  color?: string;
  /** Width of an outline in the same colour. */
  strokeWidth?: number;
  style?: StyleProp<ViewStyle>;
};

const TURNS = { left: 0, up: 90, right: 180, down: 270 } as const;

const CHEVRON =
  'M9.78.68.38 10.08a1.3 1.3 0 0 0 0 1.84l9.4 9.4a1.3 1.3 0 0 0 1.84-1.84L3.14 11l8.48-8.48A1.3 1.3 0 0 0 9.78.68Z';

/** Chevron. */
export function Arrow(props: ArrowProps) {
  const { direction = 'left', size = 18, color, strokeWidth = 0, style, ...press } = props;
  const { textColor } = useTheme().theme;
  const fill = color ?? textColor;
  const upright = direction !== 'up' && direction !== 'down';
  const short = (size * 6) / 11;
  // an outline extends beyond the box
  const bleed = strokeWidth / 2;
  const edge = (bleed * (upright ? size : short)) / 22;
  const box = upright ? { width: short, height: size } : { width: size, height: short };
  return (
    <TouchableDrawing {...press}>
      <View style={[box, style]}>
        <Svg
          aria-hidden
          width={box.width + 2 * edge}
          height={box.height + 2 * edge}
          viewBox={`${-bleed} ${-bleed} ${12 + strokeWidth} ${22 + strokeWidth}`}
          style={{ margin: -edge }}
        >
          <Path
            d={CHEVRON}
            fill={fill}
            transform={`rotate(${TURNS[direction]} 6 11)`}
            {...(strokeWidth > 0 && { stroke: fill, strokeWidth })}
          />
        </Svg>
      </View>
    </TouchableDrawing>
  );
}
