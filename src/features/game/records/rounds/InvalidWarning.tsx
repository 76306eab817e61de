import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Drawing of a shield with an exclamation mark. */
export function InvalidWarning() {
  const id = useId();
  return (
    <Svg width={56} height={56} viewBox="0 0 56 56" aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#FF9A8A', '#E0433B'])}
        </LinearGradient>
      </Defs>
      <Circle cx={28} cy={28} r={27} fill="#FD5749" fillOpacity={0.14} />
      <Path
        d="M28 10C33 14 38 15.5 43 15.5V28C43 37 37 43 28 47C19 43 13 37 13 28V15.5C18 15.5 23 14 28 10Z"
        fill={`url(#${id})`}
      />
      <Path d="M28 20V30" stroke="#FFFFFF" strokeWidth={3.6} strokeLinecap="round" />
      <Circle cx={28} cy={36.5} r={2.2} fill="#FFFFFF" />
    </Svg>
  );
}
