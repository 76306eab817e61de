import { useId } from 'react';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';

/** Illustration of an identity card in front of a shield. */
export function IdentityPicture() {
  const id = useId();
  return (
    <Svg width={182} height={144} viewBox="0 0 182 144" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}shield`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#5B49B8', '#2F2766'])}
        </LinearGradient>
        <LinearGradient id={`${id}card`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#B79CFF', '#6B46E5'])}
        </LinearGradient>
        <LinearGradient id={`${id}seal`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#8DE8B4', '#3FBF7F'])}
        </LinearGradient>
      </Defs>
      <Ellipse cx={91} cy={134} rx={58} ry={6} fill="#C4A4FF" fillOpacity={0.14} />
      <Circle cx={91} cy={66} r={62} fill="#885BFF" fillOpacity={0.08} />
      <Path
        d="M91 8C105 18 121 22 139 22V62C139 91 120 112 91 125C62 112 43 91 43 62V22C61 22 77 18 91 8Z"
        fill={`url(#${id}shield)`}
      />
      <Path
        d="M91 18C103 26 116 30 130 31V62C130 86 115 104 91 115C67 104 52 86 52 62V31C66 30 79 26 91 18Z"
        fill="none"
        stroke="#C4A4FF"
        strokeOpacity={0.35}
        strokeWidth={1.5}
      />
      <Rect x={36} y={46} width={110} height={66} rx={10} fill={`url(#${id}card)`} />
      <Circle cx={62} cy={70} r={9} fill="#FFFFFF" fillOpacity={0.92} />
      <Path d="M46 99C46 89 53 83 62 83S78 89 78 99Z" fill="#FFFFFF" fillOpacity={0.92} />
      <Path
        d="M90 66H130M90 79H130M90 92H112"
        stroke="#FFFFFF"
        strokeOpacity={0.6}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Circle cx={143} cy={108} r={17} fill="#141826" />
      <Circle cx={143} cy={108} r={14} fill={`url(#${id}seal)`} />
      <Path
        d="M136.5 108.5L141.5 113.5L150 103.5"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={3.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M20 40V48M16 44H24M164 34V42M160 38H168M24 88V94M21 91H27"
        stroke="#C4A4FF"
        strokeOpacity={0.6}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
