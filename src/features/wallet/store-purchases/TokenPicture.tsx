import { useId } from 'react';
import { useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, Ellipse, G, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { MARK } from '@/ui/pictures/brand';

/** On narrow windows, coins are smaller or omitted to leave space for numbers. */
export const useIsNarrow = () => useWindowDimensions().width < 360;

/** Coin with the token's logo. */
export function TokenPicture({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) {
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" aria-hidden style={style}>
      <Defs>
        <LinearGradient id={`${id}edge`} x1="0" y1="0" x2="1" y2="1">
          {gradientStops(['#7B52E8', '#2C2C8C'])}
        </LinearGradient>
        <LinearGradient id={`${id}face`} x1="0.1" y1="0" x2="0.9" y2="1">
          {gradientStops(['#CDB8FF', '#8F62FF', '#4D6BFF'])}
        </LinearGradient>
      </Defs>
      <G transform="rotate(16 50 50)">
        <Ellipse cx={56} cy={52} rx={36} ry={42} fill={`url(#${id}edge)`} />
        <Ellipse cx={47} cy={50} rx={36} ry={42} fill={`url(#${id}face)`} />
        <Ellipse
          cx={47}
          cy={50}
          rx={28}
          ry={34}
          fill="none"
          stroke="#FFFFFF"
          strokeOpacity={0.45}
          strokeWidth={2.5}
        />
        <Path
          d={MARK.token}
          fill="#FFFFFF"
          transform="translate(47 50) scale(1.05 1.2) translate(-50 -28.7)"
        />
      </G>
    </Svg>
  );
}
