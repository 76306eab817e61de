import { useId } from 'react';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Badge with a check mark, for submitted or finished processes. */
export function DonePicture() {
  const id = useId();
  return (
    <Svg width={144} height={119} viewBox="0 0 144 119" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#B79CFF', '#6B46E5'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx={72} cy={110} rx={42} ry={5} fill="#C4A4FF" fillOpacity={0.14} />
      <Circle cx={72} cy={56} r={50} fill="#885BFF" fillOpacity={0.1} />
      <Circle cx={72} cy={56} r={40} fill="#885BFF" fillOpacity={0.16} />
      <Path
        d="M72 24C80 31 90 34 101 34V57C101 74 90 86 72 94C54 86 43 74 43 57V34C54 34 64 31 72 24Z"
        fill={`url(#${id})`}
      />
      <Path
        d="M59 58L69 68L87 49"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M16 38V46M12 42H20M126 26V34M122 30H130M120 84V90M117 87H123"
        stroke="#C4A4FF"
        strokeOpacity={0.6}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
