import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, RadialGradient, Rect } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { Mark } from '@/ui/pictures/Brand';
import { CHINESE_NAME, LATIN_NAME } from '@/ui/pictures/brand';
import { Globe } from './Globe';
import { Mountains } from './Mountains';

/**
 * Start picture that fills its parent: mountains, or a globe in the overseas edition. Set `covered` to hide the logo
 * behind a dialog.
 */
export function WelcomePicture({ overseas, covered }: { overseas: boolean; covered?: boolean }) {
  const id = useId();
  return (
    <Svg
      style={StyleSheet.absoluteFill}
      width="100%"
      height="100%"
      viewBox="0 0 390 844"
      preserveAspectRatio="xMidYMid slice"
      accessibilityLabel={overseas ? 'Varnel' : '沃岚'}
    >
      <Defs>
        <LinearGradient id={`${id}sky`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#0F1220', '#1B1A3A', '#3A2C82', '#5B3FC4'], [0, 0.45, 0.72, 0.85])}
        </LinearGradient>
        <RadialGradient id={`${id}glow`} gradientUnits="userSpaceOnUse" cx="195" cy="570" r="330">
          {gradientStops(['#C4A4FFBF', '#885BFF66', '#885BFF00'], [0, 0.35, 1])}
        </RadialGradient>
      </Defs>
      {['sky', 'glow'].map(light => (
        <Rect key={light} x="-200" width="790" height="844" fill={`url(#${id}${light})`} />
      ))}
      {overseas ? <Globe /> : <Mountains />}
      <G opacity={covered ? 0 : 1}>
        <G transform="translate(147 196) scale(0.96)">
          <Mark />
        </G>
        {overseas ? (
          <Path d={LATIN_NAME} fill="#FFFFFF" transform="translate(118 318) scale(2.51)" />
        ) : (
          <>
            <Path d={CHINESE_NAME} fill="#FFFFFF" transform="translate(143 308) scale(0.52)" />
            <Path d={LATIN_NAME} fill="#C4A4FF" transform="translate(146 370) scale(1.6)" />
          </>
        )}
      </G>
    </Svg>
  );
}
