import { useId } from 'react';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a speech bubble with a pen. */
export function FeedbackPicture() {
  const id = useId();
  return (
    <Svg width={94} height={75} viewBox="0 0 94 75" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}bubble`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#B79CFF', '#6B46E5'])}
        </LinearGradient>
        <LinearGradient id={`${id}paper`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#FFFFFF', '#DCCBFF'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx={46} cy={70} rx={34} ry={4} fill="#0B0E18" fillOpacity={0.35} />
      <Rect x={38} y={4} width={46} height={34} rx={10} fill="#4530A0" />
      <Path
        d="M18 14H60A11 11 0 0 1 71 25V45A11 11 0 0 1 60 56H38L26 66V56H18A11 11 0 0 1 7 45V25A11 11 0 0 1 18 14Z"
        fill={`url(#${id}bubble)`}
      />
      <Path
        d="M20 28H50M20 36H56M20 44H40"
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={0.9}
        strokeWidth={3.4}
        strokeLinecap="round"
      />
      <Path d="M80 29L88 37L63 62L52 65L55 54Z" fill={`url(#${id}paper)`} />
      <Path d="M55 54L63 62L52 65Z" fill="#FDC571" />
      <Circle cx={10} cy={9} r={2.5} fill="#C4A4FF" />
      <Circle cx={90} cy={14} r={1.8} fill="#C4A4FF" />
    </Svg>
  );
}
