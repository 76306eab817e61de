import { useId, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { gradientStops } from '@/ui/decorations/gradient';
import { isPad } from '@/ui/decorations/isPad';
import { useTheme } from '@/ui/theme/theme';
import { FavouriteButton } from './FavouriteButton';

type Props = {
  favorite: boolean;
  /** Without it, the heart is hidden: products that are not issued yet cannot be favourites. */
  onChangeFavorite?: () => void;
  children: ReactNode;
};

const HEART = 36;

/** Scales a length from the design, which is 393 points wide. */
const scaled = (width: number, points: number) =>
  isPad ? points : PixelRatio.roundToNearestPixel((width * points) / 393);

/** Top of a product page below its picture: a rounded edge with the favourite button on it. */
export function HeaderBand({ favorite, onChangeFavorite, children }: Props) {
  const { bg } = useTheme();
  const { width } = useWindowDimensions();
  const height = scaled(width, 70);
  const heartRight = scaled(width, 44);
  return (
    <View style={[styles.band, { height }]}>
      <Edge
        width={width}
        height={height}
        dip={onChangeFavorite && width - heartRight - HEART / 2}
      />
      {children}
      {onChangeFavorite && (
        <FavouriteButton
          favorite={favorite}
          onPress={onChangeFavorite}
          style={[styles.heart, { right: heartRight, backgroundColor: bg.bgColorTertiary }]}
        />
      )}
    </View>
  );
}

/** Rounded top edge, which curves around the favourite button. `dip` is the centre of the button. */
function Edge({ width, height, dip }: { width: number; height: number; dip?: number }) {
  const id = useId();
  const { bg } = useTheme();
  const around =
    dip === undefined
      ? ''
      : `H${dip - 42}C${dip - 30} 0 ${dip - 29} 6 ${dip - 25} 11` +
        `A28 28 0 0 0 ${dip + 25} 11C${dip + 29} 6 ${dip + 30} 0 ${dip + 42} 0`;
  const end = Math.max(width - 20, (dip ?? 0) + 42);
  const edge = `M0 20A20 20 0 0 1 20 0${around}H${end}A20 20 0 0 1 ${width} 20`;
  return (
    <Svg width={width} height={height} style={StyleSheet.absoluteFill} aria-hidden>
      <Defs>
        <LinearGradient id={`${id}ground`} x1="0" y1="0" x2="0" y2="1">
          {gradientStops(['#2B3150', bg.bgColorPrimary])}
        </LinearGradient>
        <LinearGradient id={`${id}edge`} x1="0" y1="0" x2="1" y2="0">
          {gradientStops(['#885BFF00', '#C4A4FF', '#885BFF'], [0, 0.7, 1])}
        </LinearGradient>
      </Defs>
      <Path d={`${edge}V${height}H0Z`} fill={`url(#${id}ground)`} />
      <Path d={edge} fill="none" stroke={`url(#${id}edge)`} strokeOpacity={0.7} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  band: { justifyContent: 'flex-end', paddingHorizontal: 24 },
  heart: {
    position: 'absolute',
    top: -20,
    width: HEART,
    height: HEART,
    borderRadius: HEART / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
