import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const LANDSCAPES = {
  violet: { sky: ['#8C6BE8', '#D9B8F5'], hills: ['#6E4FCF', '#5538B0'], sun: '#FFE3B0' },
  green: { sky: ['#3D9C86', '#BFE8CF'], hills: ['#2F8270', '#22665A'], sun: '#FFF6CF' },
  amber: { sky: ['#D97B4A', '#F8D9A0'], hills: ['#B9603A', '#93472F'], sun: '#FFF3D0' },
  blue: { sky: ['#3E86DD', '#BBDDF7'], hills: ['#3A6FC4', '#28509C'], sun: '#FFF1C9' },
  night: { sky: ['#27304A', '#3C4A72'], hills: ['#2F3A5A', '#222B45'], sun: '#C4A4FF' },
} as const;

type LandscapeName = keyof typeof LANDSCAPES;

/** Background drawing of hills and a sun. Fills its parent. */
export function Landscape({ name }: { name: LandscapeName }) {
  const id = useId();
  const { sky, hills, sun } = LANDSCAPES[name];
  return (
    <Svg
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox="0 0 340 266"
      preserveAspectRatio="xMidYMax slice"
      aria-hidden
    >
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(sky)}
        </LinearGradient>
      </Defs>
      <Rect width="340" height="266" fill={`url(#${id})`} />
      <Circle cx="262" cy="64" r="30" fill={sun} fillOpacity={0.85} />
      <Path
        d="M0 176C60 138 108 150 158 178C214 208 270 150 340 160V266H0Z"
        fill={hills[0]}
        fillOpacity={0.7}
      />
      <Path d="M0 222C70 190 130 226 190 214C250 202 290 196 340 216V266H0Z" fill={hills[1]} />
    </Svg>
  );
}
