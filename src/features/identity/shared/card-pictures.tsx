import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, {
  Circle,
  Defs,
  Ellipse,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
} from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

const BACKGROUNDS = {
  violet: { base: ['#3A2F63', '#242A38'], glow: ['#885BFFB0', '#885BFF00'], second: '#409EFF' },
  blue: { base: ['#22405E', '#242A38'], glow: ['#3BA7E4A0', '#3BA7E400'], second: '#885BFF' },
} as const;

/** Fills a card with a gradient and two soft lights. */
export function CardBackground({ name }: { name: keyof typeof BACKGROUNDS }) {
  const id = useId();
  const { base, glow, second } = BACKGROUNDS[name];
  return (
    <Svg
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox="0 0 358 210"
      preserveAspectRatio="none"
      aria-hidden
    >
      <Defs>
        <LinearGradient id={`${id}a`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(base)}
        </LinearGradient>
        <RadialGradient id={`${id}b`} cx="0.9" cy="0" r="0.75">
          {gradientStops(glow)}
        </RadialGradient>
        <RadialGradient id={`${id}c`} cx="0.1" cy="1.1" r="0.6">
          {gradientStops([`${second}55`, `${second}00`])}
        </RadialGradient>
      </Defs>
      {['a', 'b', 'c'].map(layer => (
        <Rect key={layer} width="358" height="210" fill={`url(#${id}${layer})`} />
      ))}
    </Svg>
  );
}

/** Bars with a coin above them. */
function DataAssets({ id }: { id: string }) {
  return (
    <Svg width={124} height={100} viewBox="0 0 124 100" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#C4A4FF', '#7A4DF0'])}
        </LinearGradient>
      </Defs>
      {[
        [8, 58, 30],
        [44, 36, 52],
        [80, 48, 40],
      ].map(([x = 0, y = 0, height = 0]) => (
        <Path
          key={x}
          d={`M${x} ${y}L${x + 17} ${y - 9}L${x + 34} ${y}V${y + height - 8}L${x + 17} ${y + height + 1}L${x} ${y + height - 8}Z`}
          fill={`url(#${id})`}
        />
      ))}
      {[
        [8, 58],
        [44, 36],
        [80, 48],
      ].map(([x = 0, y = 0]) => (
        <Path
          key={x}
          d={`M${x} ${y}L${x + 17} ${y - 9}L${x + 34} ${y}L${x + 17} ${y + 9}Z`}
          fill="#E6D8FF"
        />
      ))}
      <Circle cx="100" cy="22" r="15" fill="#FFD76A" />
      <Circle cx="100" cy="22" r="10.5" fill="none" stroke="#E0A93A" strokeWidth="2" />
      <Path
        d="M95 18L100 28L105 18"
        stroke="#B97F1E"
        strokeWidth="3"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}

/** Speech bubble with a flame. */
function Topic({ id }: { id: string }) {
  return (
    <Svg width={78} height={75} viewBox="0 0 78 75" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#A6DCFF', '#3B8FE4'])}
        </LinearGradient>
      </Defs>
      <Path
        d="M14 12H62A12 12 0 0 1 74 24V46A12 12 0 0 1 62 58H36L20 70V58H14A12 12 0 0 1 2 46V24A12 12 0 0 1 14 12Z"
        fill={`url(#${id})`}
      />
      <Path
        d="M38 18C42 26 52 30 50 40A12 12 0 0 1 26 40C26 34 30 32 31 26C34 28 36 30 36 33C39 29 39 24 38 18Z"
        fill="#FFFFFF"
      />
      <Path d="M38 34C41 38 44 40 42 44A5 5 0 0 1 33 43C33 40 37 38 38 34Z" fill="#FF8A5B" />
    </Svg>
  );
}

/** An identity card with a tick. */
function Auth({ id }: { id: string }) {
  return (
    <Svg width={96} height={76} viewBox="0 0 96 76" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#D9C6FF', '#885BFF'])}
        </LinearGradient>
      </Defs>
      <Rect x="4" y="10" width="76" height="54" rx="9" fill={`url(#${id})`} />
      <Circle cx="25" cy="30" r="8" fill="#FFFFFF" />
      <Path d="M11 52A14 12 0 0 1 39 52Z" fill="#FFFFFF" />
      <Path
        d="M47 26H70M47 36H70M47 46H60"
        stroke="#FFFFFF"
        strokeWidth="4"
        strokeLinecap="round"
      />
      <Ellipse cx="78" cy="56" rx="16" ry="16" fill="#4CD08A" />
      <Path
        d="M70 56L76 62L87 50"
        stroke="#FFFFFF"
        strokeWidth="4"
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}

const CORNERS = { dataAssets: DataAssets, topic: Topic, auth: Auth } as const;

export function CornerPicture({ name }: { name: keyof typeof CORNERS }) {
  const Picture = CORNERS[name];
  return <Picture id={useId()} />;
}
