import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Illustration of a personal card with a seal. */
export function AccountPicture() {
  const id = useId();
  const [card, seal] = [`url(#${id}card)`, `url(#${id}seal)`];
  return (
    <Svg width={144} height={144} viewBox="0 0 144 144" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}card`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#A586FF', '#6B46E5'])}
        </LinearGradient>
        <LinearGradient id={`${id}seal`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#FFFFFF', '#DCCBFF'])}
        </LinearGradient>
      </Defs>
      <Circle cx={72} cy={72} r={68} fill="#C4A4FF" fillOpacity={0.08} />
      <Rect
        x={26}
        y={34}
        width={88}
        height={62}
        rx={12}
        fill="#4530A0"
        transform="rotate(-8 70 65)"
      />
      <Rect x={22} y={42} width={96} height={66} rx={12} fill={card} />
      <Circle cx={46} cy={66} r={9} fill="#FFFFFF" />
      <Path d="M31 94C32 84 38 79 46 79C54 79 60 84 61 94Z" fill="#FFFFFF" />
      <Path
        d="M74 62H104M74 74H96"
        stroke="#FFFFFF"
        strokeOpacity={0.55}
        strokeWidth={6}
        strokeLinecap="round"
      />
      <Path
        d="M103 80L121 87V101C121 112 114 119 103 123C92 119 85 112 85 101V87Z"
        fill={seal}
        stroke="#1D1738"
        strokeOpacity={0.35}
        strokeWidth={3}
        strokeLinejoin="round"
      />
      <Path
        d="M95 101L101 107L112 95"
        fill="none"
        stroke="#6B46E5"
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
