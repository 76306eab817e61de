import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, RadialGradient, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { Mark } from './Brand';

/** Light trails below the logo. */
const TRAILS = [
  { x: 134, y: 92, length: 28, opacity: 0.35 },
  { x: 150, y: 106, length: 32, opacity: 0.6 },
  { x: 167, y: 112, length: 36, opacity: 0.9 },
  { x: 190, y: 112, length: 36, opacity: 0.9 },
  { x: 207, y: 106, length: 32, opacity: 0.6 },
  { x: 223, y: 92, length: 28, opacity: 0.35 },
];

const RINGS = [52, 84, 120, 160];

/** Header image of the update dialog: a rising logo that fades into the dialog's background. */
export function UpdatePicture({ backgroundColor }: { backgroundColor: string }) {
  const id = useId();
  return (
    <Svg
      width="100%"
      height={150}
      viewBox="0 0 360 150"
      preserveAspectRatio="xMidYMid slice"
      aria-hidden
    >
      <Defs>
        <LinearGradient id={`${id}sky`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#4A34AE', '#3A2C82', backgroundColor], [0, 0.5, 1])}
        </LinearGradient>
        <RadialGradient id={`${id}glow`} gradientUnits="userSpaceOnUse" cx="180" cy="64" r="150">
          {gradientStops(['#C4A4FF99', '#885BFF40', '#885BFF00'], [0, 0.4, 1])}
        </RadialGradient>
        <LinearGradient id={`${id}trail`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#DCC8FF', '#885BFF00'])}
        </LinearGradient>
      </Defs>
      <Rect width="360" height="150" fill={`url(#${id}sky)`} />
      {RINGS.map((radius, index) => (
        <Circle
          key={radius}
          cx="180"
          cy="64"
          r={radius}
          fill="none"
          stroke="#DCC8FF"
          strokeOpacity={0.2 - index * 0.045}
        />
      ))}
      <Rect width="360" height="150" fill={`url(#${id}glow)`} />
      {TRAILS.map(({ x, y, length, opacity }) => (
        <Rect
          key={x}
          x={x}
          y={y}
          width={3}
          height={length}
          rx={1.5}
          fill={`url(#${id}trail)`}
          fillOpacity={opacity}
        />
      ))}
      <G transform="translate(138 20) scale(0.84)">
        <Mark />
      </G>
    </Svg>
  );
}
