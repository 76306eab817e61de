import { useId, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect } from 'react-native-svg';
import { useSize } from '@/ui/use-size';
import { gradientStops } from './gradient';

type GlowCardProps = {
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor: string;
  /** Colour below the glow, drawn once the card has been measured. */
  base: string;
  colors?: readonly string[];
  positions?: readonly number[];
  children?: ReactNode;
};

const GLOW = ['rgba(136, 91, 255, 0.6)', 'rgba(69, 143, 255, 0.2)', 'rgba(0, 0, 0, 0)'];
const POSITIONS = [0, 0.14, 0.44];

/** Card with a glow in its top right corner. */
export function GlowCard(props: GlowCardProps) {
  const { containerStyle, backgroundColor, base, children } = props;
  const { colors = GLOW, positions = POSITIONS } = props;
  const id = useId();
  const [box, measure] = useSize();
  const { width, height } = box;

  return (
    <View style={[styles.card, { backgroundColor }, containerStyle]} onLayout={measure}>
      {width > 0 && height > 0 && (
        <Svg aria-hidden {...box} style={StyleSheet.absoluteFill} pointerEvents="none">
          <Defs>
            <LinearGradient
              id={id}
              gradientUnits="userSpaceOnUse"
              x1={width}
              y1={0}
              x2={0}
              y2={0.8 * height}
            >
              {gradientStops(colors, positions)}
            </LinearGradient>
          </Defs>
          <Rect {...box} fill={base} />
          <Rect {...box} fill={`url(#${id})`} />
        </Svg>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, padding: 16, overflow: 'hidden' },
});
