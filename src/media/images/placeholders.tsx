import Svg, { Path, Rect } from 'react-native-svg';

const FRAME = '#5B6377';
const PIECE = {
  fill: FRAME,
  fillOpacity: 0.28,
  stroke: FRAME,
  strokeWidth: 2.6,
  strokeLinejoin: 'round',
} as const;

/** Broken image icon for images that can't be displayed. Its width is 1.2 times its height. */
export function MissingPicture({ height }: { height: number }) {
  return (
    <Svg width={1.2 * height} height={height} viewBox="0 0 60 50" aria-hidden>
      <Path d="M10 5H29L24 16L33 25L27 34L31 45H10A6 6 0 0 1 4 39V11A6 6 0 0 1 10 5Z" {...PIECE} />
      <Path d="M36 5H50A6 6 0 0 1 56 11V39A6 6 0 0 1 50 45H38L34 34L40 25L31 16Z" {...PIECE} />
      <Path d="M12.5 16.5A3.5 3.5 0 0 1 19.5 16.5A3.5 3.5 0 0 1 12.5 16.5Z" fill={FRAME} />
      <Path d="M9 39L17.5 28.5L24.5 36L26 39Z" fill={FRAME} />
      <Path d="M39.5 39L42 32L45 29L51 39Z" fill={FRAME} />
    </Svg>
  );
}

/** Image icon for images that are still loading. */
export function LoadingPicture({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 52 52" aria-hidden>
      <Rect x={4} y={6} width={44} height={40} rx={6} {...PIECE} />
      <Path d="M12.5 17.5A3.5 3.5 0 0 1 19.5 17.5A3.5 3.5 0 0 1 12.5 17.5Z" fill={FRAME} />
      <Path d="M9 38L19.5 25.5L27 33.5L33.5 27L43 38Z" fill={FRAME} />
    </Svg>
  );
}
