import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a gift box. */
export function RewardGift() {
  const id = useId();
  return (
    <Svg width={70} height={70} viewBox="0 0 70 70" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}box`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#FFF1FF', '#D7B8FF'])}
        </LinearGradient>
        <LinearGradient id={`${id}bow`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#FFD27A', '#F58A4B'])}
        </LinearGradient>
      </Defs>
      <Path
        d="M35 24C26 24 18 20 20 13C22 7 31 10 35 24ZM35 24C44 24 52 20 50 13C48 7 39 10 35 24Z"
        fill="none"
        stroke={`url(#${id}bow)`}
        strokeWidth={5}
        strokeLinejoin="round"
      />
      <Rect x={14} y={34} width={42} height={28} rx={5} fill="#B78CFF" />
      <Rect x={14} y={34} width={42} height={28} rx={5} fill={`url(#${id}box)`} fillOpacity={0.8} />
      <Rect x={10} y={23} width={50} height={13} rx={4} fill={`url(#${id}box)`} />
      <Rect x={30.5} y={23} width={9} height={39} fill={`url(#${id}bow)`} />
      <Circle cx={9} cy={16} r={2} fill="#FFFFFF" />
      <Circle cx={61} cy={12} r={1.6} fill="#FFE3A8" />
      <Path d="M63 44V50M60 47H66" stroke="#FFFFFF" strokeWidth={1.6} strokeLinecap="round" />
    </Svg>
  );
}

/** Background drawing behind the gift box. */
export function GiftGround() {
  return (
    <Svg width={150} height={70} viewBox="0 0 150 70" aria-hidden>
      <Circle cx={46} cy={38} r={58} fill="#FFFFFF" fillOpacity={0.1} />
      <Circle cx={46} cy={38} r={40} fill="#FFFFFF" fillOpacity={0.12} />
      <Path
        d="M-6 58C16 44 22 76 46 62S82 44 104 66M-4 14C10 24 20 4 34 10"
        fill="none"
        stroke="#FFFFFF"
        strokeOpacity={0.35}
        strokeWidth={3}
        strokeLinecap="round"
      />
      <Path
        d="M96 14L101 18M88 34L93 31M100 46L104 51M8 34L12 38"
        stroke="#FFE3A8"
        strokeWidth={2.4}
        strokeLinecap="round"
      />
    </Svg>
  );
}
