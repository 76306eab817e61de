import { useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { MARK } from './brand';

/** The app's icon as on the phone's home screen. */
export function AppIcon({ size }: { size: number }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#A07CFF', '#5A2FE0'])}
        </LinearGradient>
      </Defs>
      <Rect width={100} height={100} rx={14} fill={`url(#${id})`} />
      <G transform="translate(50 50) scale(0.63) translate(-50 -47.5)">
        <Path d={MARK.letter} fill="#FFFFFF" />
        <Path d={MARK.arm} fill="#DCCBFF" />
        <Path d={MARK.token} fill="#FFFFFF" />
      </G>
    </Svg>
  );
}
