import Svg, { Circle, Defs, Ellipse, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Stack of coins with another one falling onto it. */
export function CoinsPicture() {
  return (
    <Svg width={105} height={90} viewBox="0 0 105 90" aria-hidden>
      <Defs>
        <LinearGradient id="airdrop-coin" x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#D9C6FF', '#7B52F0'])}
        </LinearGradient>
        <LinearGradient id="airdrop-side" x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#6B46E5', '#3C2891'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx={54} cy={82} rx={42} ry={6} fill="#08080A" fillOpacity={0.35} />
      {[72, 62, 52].map((y, place) => (
        <Path
          key={y}
          d={`M${20 + place * 3} ${y}v7c0 6 14 10 32 10s32-4 32-10v-7Z`}
          fill="url(#airdrop-side)"
        />
      ))}
      <Ellipse cx={58} cy={52} rx={32} ry={10} fill="url(#airdrop-coin)" />
      <Circle cx={66} cy={22} r={17} fill="url(#airdrop-coin)" />
      <Path
        d="M58 17L66 32L74 17"
        stroke="#FFFFFF"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Path
        d="M34 6V18M28 12H40M94 34V42M90 38H98"
        stroke="#C4A4FF"
        strokeOpacity={0.7}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
