import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, RadialGradient, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { isPad } from '@/ui/decorations/isPad';
import type { OrderDirection } from '../api';

/** Outline of the sheet with its active tab. The corner beside it is cut out for the inactive tab. */
const SHEET =
  'M0 16A16 16 0 0 1 16 0H176C190 0 195 6 201 16L210 32C215 40 220 44 232 44H377A16 16 0 0 1 393 60V766H0Z';

const GLOWS = ['#885BFF', '#66D193'] as const;

/** Background of the order sheet, mirrored for selling, whose tab is on the right. */
export function SheetPicture({ side }: { side: OrderDirection }) {
  const id = useId();
  const glow = GLOWS[side];
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 393 766"
      preserveAspectRatio={isPad ? 'none' : 'xMidYMin slice'}
      style={StyleSheet.absoluteFill}
      aria-hidden
    >
      <Defs>
        <LinearGradient id={`${id}ground`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#262C40', '#1A1F30', '#141826'], [0, 0.35, 1])}
        </LinearGradient>
        <RadialGradient id={`${id}glow`} gradientUnits="userSpaceOnUse" cx="70" cy="0" r="330">
          {gradientStops([`${glow}59`, `${glow}1F`, `${glow}00`], [0, 0.45, 1])}
        </RadialGradient>
      </Defs>
      <G transform={side === 0 ? undefined : 'translate(393 0) scale(-1 1)'}>
        <Path d={SHEET} fill={`url(#${id}ground)`} />
        <Path d={SHEET} fill={`url(#${id}glow)`} />
      </G>
      <Rect y="765" width="393" height="1" fill="#141826" />
    </Svg>
  );
}
