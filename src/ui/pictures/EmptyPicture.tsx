import { useId, type ReactNode } from 'react';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Gradient fills shared by the drawings. */
type Fills = { object: string; paper: string };

const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const lines = (path: string) => <Path d={path} stroke="#C9BEF0" strokeWidth={4} {...LINE} />;

const sparks = (
  <Path
    d="M18 34V42M14 38H22M101 20V26M98 23H104"
    stroke="#C4A4FF"
    strokeOpacity={0.6}
    strokeWidth={2}
    {...LINE}
  />
);

type Drawing = { width: number; height: number; draw: (fills: Fills) => ReactNode };

export const EMPTY_PICTURES = {
  /** Two speech bubbles. */
  comment: {
    width: 115,
    height: 91,
    draw: ({ object, paper }) => (
      <>
        <Ellipse cx={57} cy={84} rx={44} ry={4} fill="#C4A4FF" fillOpacity={0.12} />
        <Path
          d="M56 8H96A10 10 0 0 1 106 18V42A10 10 0 0 1 96 52H94V61L84 52H56A10 10 0 0 1 46 42V18A10 10 0 0 1 56 8Z"
          fill="#4530A0"
        />
        <Path
          d="M20 24H74A12 12 0 0 1 86 36V60A12 12 0 0 1 74 72H44L31 83V72H20A12 12 0 0 1 8 60V36A12 12 0 0 1 20 24Z"
          fill={object}
        />
        {[30, 47, 64].map(x => (
          <Circle key={x} cx={x} cy={48} r={4.5} fill={paper} />
        ))}
      </>
    ),
  },
  /** Documents and a pen. */
  article: {
    width: 114,
    height: 112,
    draw: ({ object, paper }) => (
      <>
        <Ellipse cx={57} cy={104} rx={42} ry={4} fill="#C4A4FF" fillOpacity={0.12} />
        <Rect
          x={36}
          y={10}
          width={54}
          height={74}
          rx={8}
          fill="#4530A0"
          transform="rotate(8 63 47)"
        />
        <Path
          d="M32 14H66L84 32V90A8 8 0 0 1 76 98H32A8 8 0 0 1 24 90V22A8 8 0 0 1 32 14Z"
          fill={paper}
        />
        <Path d="M66 14L84 32H72A6 6 0 0 1 66 26Z" fill="#BFB0EE" />
        {lines('M36 44H70M36 57H70M36 70H54')}
        <Path d="M92 52L99 59L71 87L61 90L64 80Z" fill={object} />
        {sparks}
      </>
    ),
  },
  /** Magnifying glass over a document. */
  search: {
    width: 114,
    height: 112,
    draw: ({ object, paper }) => (
      <>
        <Ellipse cx={57} cy={104} rx={42} ry={4} fill="#C4A4FF" fillOpacity={0.12} />
        <G transform="translate(6 0)">
          <Rect x={20} y={16} width={62} height={78} rx={9} fill={object} />
          {lines('M33 34H69M33 47H52')}
          <Path d="M82 84L96 98" stroke="#4530A0" strokeWidth={11} {...LINE} />
          <Circle cx={66} cy={68} r={22} fill="#1D1738" fillOpacity={0.55} />
          <Circle cx={66} cy={68} r={22} fill="none" stroke={paper} strokeWidth={6} />
          <Path
            d="M54 66A12 12 0 0 1 63 56"
            stroke="#FFFFFF"
            strokeOpacity={0.7}
            strokeWidth={3.5}
            {...LINE}
          />
        </G>
        {sparks}
      </>
    ),
  },
  /** Empty open box. */
  prod: {
    width: 144,
    height: 144,
    draw: ({ object, paper }) => (
      <>
        <Circle cx={72} cy={72} r={68} fill="#C4A4FF" fillOpacity={0.08} />
        <Path d="M72 44L112 62L72 80L32 62Z" fill="#2A1E63" />
        <Path d="M32 62L72 80V118L36 102A7 7 0 0 1 32 96Z" fill={object} />
        <Path d="M112 62L72 80V118L108 102A7 7 0 0 0 112 96Z" fill="#4530A0" />
        <Path d="M32 62L72 80L60 93L20 75Z" fill={paper} />
        <Path d="M112 62L72 80L84 93L124 75Z" fill="#BFB0EE" />
        <Path
          d="M72 22V36M52 28L57 40M92 28L87 40"
          stroke="#C4A4FF"
          strokeOpacity={0.7}
          strokeWidth={4}
          {...LINE}
        />
      </>
    ),
  },
} as const satisfies Record<string, Drawing>;

export type EmptyPictureName = keyof typeof EMPTY_PICTURES;

/** Illustration for empty states. Fills its parent. */
export function EmptyPicture({ name }: { name: EmptyPictureName }) {
  const id = useId();
  const { width, height, draw } = EMPTY_PICTURES[name];
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`} aria-hidden>
      <Defs>
        <LinearGradient id={`${id}object`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#A586FF', '#6B46E5'])}
        </LinearGradient>
        <LinearGradient id={`${id}paper`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#FFFFFF', '#DCCBFF'])}
        </LinearGradient>
      </Defs>
      <G>{draw({ object: `url(#${id}object)`, paper: `url(#${id}paper)` })}</G>
    </Svg>
  );
}
