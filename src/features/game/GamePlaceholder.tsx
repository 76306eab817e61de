import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a game controller, for games without an icon. */
export function GamePlaceholder({ size }: { size: number }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 58 58" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#B79CFF', '#5B39C9'])}
        </LinearGradient>
      </Defs>
      <Rect width={58} height={58} fill={`url(#${id})`} />
      <Path
        d="M20 20H38C45 20 49 27 49 35C49 41 44 42 41 39L37 35H21L17 39C14 42 9 41 9 35C9 27 13 20 20 20Z"
        fill="#FFFFFF"
        fillOpacity={0.95}
      />
      <Path d="M20 24V32M16 28H24" stroke="#6B46E5" strokeWidth={2.6} strokeLinecap="round" />
      <Circle cx={36} cy={30} r={1.9} fill="#6B46E5" />
      <Circle cx={41} cy={26} r={1.9} fill="#6B46E5" />
    </Svg>
  );
}
