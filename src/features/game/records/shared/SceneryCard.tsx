import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { useId, type PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Defs, LinearGradient as Fill, Path, RadialGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { COLORS } from '@/ui/theme/tokens';

type Props = PropsWithChildren<{
  /** Gradient over the picture that keeps the text readable. */
  shade: Pick<LinearGradientProps, 'colors' | 'locations'>;
  style?: StyleProp<ViewStyle>;
}>;

/** Card with a landscape drawing in the background. */
export function SceneryCard({ shade, style, children }: Props) {
  return (
    <View style={[styles.card, style]}>
      <Scenery />
      <LinearGradient {...shade} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

function Scenery() {
  const id = useId();
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden>
      <Svg width="100%" height="100%" viewBox="0 0 358 186" preserveAspectRatio="xMidYMid slice">
        <Defs>
          <Fill id={`${id}sky`} x1="0" y1="0" x2="0.4" y2="1">
            {gradientStops(['#4A34A8', '#6E54E6', '#2B2A5E'])}
          </Fill>
          <RadialGradient id={`${id}sun`} cx="50%" cy="50%" r="50%">
            {gradientStops(['#F6B8FF', '#E79BFFCC', '#B07BFF55', '#885BFF00'], [0, 0.18, 0.5, 1])}
          </RadialGradient>
          <Fill id={`${id}far`} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#8C6BFF', '#3F2F92'])}
          </Fill>
          <Fill id={`${id}near`} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(['#5B6BFF', '#2B2F66'])}
          </Fill>
        </Defs>
        <Path d="M-200 0H558V186H-200Z" fill={`url(#${id}sky)`} />
        <Circle cx={286} cy={38} r={78} fill={`url(#${id}sun)`} />
        <Path
          d="M-200 98L-90 76L-20 92L34 54L78 80L126 40L168 74L214 52L262 86L312 56L366 90L440 64L558 90V186H-200Z"
          fill={`url(#${id}far)`}
          fillOpacity={0.8}
        />
        <Path
          d="M-200 126L-60 104L18 116L62 88L108 110L154 82L202 108L246 86L296 112L346 90L400 114L558 96V186H-200Z"
          fill={`url(#${id}near)`}
          fillOpacity={0.7}
        />
        <Path
          d="M24 30V38M20 34H28M92 22V28M89 25H95M128 52V57M125.5 54.5H130.5M228 16V23M224.5 19.5H231.5M334 96V102M331 99H337M52 64V69M49.5 66.5H54.5"
          stroke="#FFFFFF"
          strokeOpacity={0.65}
          strokeWidth={1.4}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: COLORS.box, overflow: 'hidden' },
});
