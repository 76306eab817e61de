import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { ThemeAppText } from '@/ui/theme/components';
import { ringLabel, ringOf } from './ring';

type Props = {
  size?: number;
  strokeWidth?: number;
  /** Percent. */
  progress?: number;
  gradientColors?: readonly string[];
  backgroundColor?: string;
  textColor?: string;
};

const VIOLET = ['#916BFF', '#5856D6'];

/** Progress ring with the percentage inside. */
export function CircularProgress(props: Props) {
  const { size = 56, strokeWidth = 6, progress = 0, gradientColors = VIOLET } = props;
  const { backgroundColor = 'rgba(233, 232, 235, 0.1)', textColor = '#FFFFFF' } = props;
  const id = useId();
  const { centre, radius, length, hidden, start, end } = ringOf(size, strokeWidth, progress);
  const circle = { cx: centre, cy: centre, r: radius, strokeWidth, fill: 'none' };
  return (
    <View style={[styles.centred, { width: size, height: size }]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill} aria-hidden>
        <Defs>
          <LinearGradient
            id={id}
            gradientUnits="userSpaceOnUse"
            x1={start.x}
            y1={start.y}
            x2={end.x}
            y2={end.y}
            // the circle below is rotated by -90°, but its gradient must not be
            gradientTransform={`rotate(90 ${centre} ${centre})`}
          >
            {gradientStops(gradientColors)}
          </LinearGradient>
        </Defs>
        <Circle {...circle} stroke={backgroundColor} />
        {progress > 0 && (
          <Circle
            {...circle}
            stroke={`url(#${id})`}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            strokeDashoffset={hidden}
            transform={`rotate(-90 ${centre} ${centre})`}
          />
        )}
      </Svg>
      <ThemeAppText
        bold
        fontSize={size * 0.22}
        color={textColor}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {ringLabel(progress)}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
