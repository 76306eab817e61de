import { useId } from 'react';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a trophy with coins. */
export function HeaderDecoration({ width }: { width: number }) {
  const id = useId();
  const coin = `url(#${id}coin)`;
  return (
    <Svg width={width} height={(width * 124) / 132} viewBox="0 0 132 124" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}cup`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#D9C6FF', '#8E66FF', '#5B39C9'])}
        </LinearGradient>
        <LinearGradient id={`${id}coin`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#FFE3A8', '#F5A65B'])}
        </LinearGradient>
      </Defs>
      <Circle cx={68} cy={56} r={52} fill="#885BFF" fillOpacity={0.12} />
      <Circle cx={68} cy={56} r={38} fill="#885BFF" fillOpacity={0.14} />
      <Ellipse cx={68} cy={114} rx={34} ry={4} fill="#0B0E18" fillOpacity={0.35} />
      <Path
        d="M44 34H31C29 52 36 62 50 64M92 34H105C107 52 100 62 86 64"
        fill="none"
        stroke="#A886FF"
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M42 24H94C94 52 88 72 73 76V90H82A6 6 0 0 1 88 96V104H48V96A6 6 0 0 1 54 90H63V76C48 72 42 52 42 24Z"
        fill={`url(#${id}cup)`}
      />
      <Path
        d="M56 50L64 42L71 48L81 36"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={20} cy={82} r={10} fill={coin} />
      <Circle cx={20} cy={82} r={5.5} fill="none" stroke="#FFFFFF" strokeOpacity={0.7} />
      <Circle cx={114} cy={78} r={7} fill={coin} />
      <Circle cx={108} cy={14} r={5} fill={coin} />
      <Path
        d="M22 20V28M18 24H26M122 48V54M119 51H125"
        stroke="#C4A4FF"
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
