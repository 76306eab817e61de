import { useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { CHINESE_NAME, LATIN_NAME, MARK } from './brand';

/** Logo symbol for use inside an `Svg`, 100 × 93. */
export function Mark() {
  const id = useId();
  return (
    <>
      <Defs>
        <LinearGradient id={`${id}arm`} x1="0.1" y1="0" x2="0.9" y2="1">
          {gradientStops(['#A682FF', '#6B3FF2'])}
        </LinearGradient>
        <LinearGradient id={`${id}letter`} x1="1" y1="0" x2="0.2" y2="1">
          {gradientStops(['#DCC8FF', '#8F62FF'])}
        </LinearGradient>
      </Defs>
      <Path d={MARK.letter} fill={`url(#${id}letter)`} />
      <Path d={MARK.arm} fill={`url(#${id}arm)`} />
      <Path d={MARK.token} fill="#FFFFFF" />
    </>
  );
}

type LogoProps = {
  width?: number;
  height?: number;
  /** Omits the Chinese name, for the overseas edition. */
  latin?: boolean;
};

/** Logo with symbol and name. */
export function BrandLogo({ width = 108, height = 42, latin }: LogoProps) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 108 42"
      accessibilityLabel={latin ? 'Varnel' : 'Varnel 沃岚'}
    >
      <G transform="translate(-2 -2.6) scale(0.49)">
        <Mark />
      </G>
      {latin ? (
        <Path d={LATIN_NAME} fill="#FFFFFF" transform="translate(54 15.5) scale(0.84)" />
      ) : (
        <>
          <Path d={CHINESE_NAME} fill="#FFFFFF" transform="translate(54 1.6) scale(0.25)" />
          <Path d={LATIN_NAME} fill="#C4A4FF" transform="translate(55 30.4) scale(0.79)" />
        </>
      )}
    </Svg>
  );
}
