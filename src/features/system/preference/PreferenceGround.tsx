import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle, Defs, G, LinearGradient, Path, RadialGradient, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const LIGHTS = {
  blue: { sky: ['#122647', '#17305C', '#141826'], glow: ['#409EFF8C', '#409EFF33', '#409EFF00'] },
  violet: { sky: ['#231C4A', '#33246B', '#141826'], glow: ['#885BFF99', '#885BFF3D', '#885BFF00'] },
} as const;

const STARS = [
  [38, 236, 1.6],
  [342, 178, 2.2],
  [362, 312, 1.4],
  [24, 402, 2],
  [66, 664, 1.4],
  [318, 690, 2],
  [352, 560, 1.4],
] as const;

/** Page background in the colours of a card. Fades in while that card is in front. */
export function PreferenceGround({ name, shown }: { name: keyof typeof LIGHTS; shown: boolean }) {
  const id = useId();
  const { sky, glow } = LIGHTS[name];
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        {
          opacity: shown ? 1 : 0,
          transitionProperty: 'opacity',
          // after the cards have stopped moving
          transitionDelay: 700,
          transitionDuration: 400,
        },
      ]}
    >
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 390 844"
        preserveAspectRatio="xMidYMid slice"
        aria-hidden
      >
        <Defs>
          <LinearGradient id={`${id}sky`} x1="0" y1="0" x2="0" y2="1">
            {gradientStops(sky, [0, 0.4, 1])}
          </LinearGradient>
          <RadialGradient id={`${id}glow`} gradientUnits="userSpaceOnUse" cx="195" cy="470" r="330">
            {gradientStops(glow, [0, 0.5, 1])}
          </RadialGradient>
        </Defs>
        {['sky', 'glow'].map(light => (
          <Rect key={light} x="-400" width="1190" height="844" fill={`url(#${id}${light})`} />
        ))}
        <Path
          d="M-20 742C80 690 170 716 240 752C300 782 360 770 410 736V844H-20Z"
          fill="#FFFFFF"
          fillOpacity={0.04}
        />
        <G fill="#FFFFFF" fillOpacity={0.7}>
          {STARS.map(([x, y, r]) => (
            <Circle key={y} cx={x} cy={y} r={r} />
          ))}
        </G>
      </Svg>
    </Animated.View>
  );
}
