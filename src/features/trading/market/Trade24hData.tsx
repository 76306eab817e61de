import { useId } from 'react';
import { PixelRatio, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path } from 'react-native-svg';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { gradientStops } from '@/ui/decorations/gradient';
import { isPad } from '@/ui/decorations/isPad';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { ProjectRecord, Ticker24h } from '../api';
import { asSent } from '../shared/figures';
import { FavouriteButton } from '../shared/FavouriteButton';
import { fittingSize } from '../shared/fitting-size';
import { DayFigures } from './DayFigures';

type Props = {
  ticker24h: Ticker24h | null | undefined;
  detail: ProjectRecord | null | undefined;
  favorite: boolean;
  /** Opens the introduction. */
  onPress: () => void;
  onChangeFavorite: () => void;
};

const HEART = 36;
/** Margins and the change of the day. */
const BESIDE_PRICE = 142;

/** Drawn for phones of 393 points. */
const scaled = (width: number, points: number) =>
  isPad ? points : PixelRatio.roundToNearestPixel((width * points) / 393);

/** Price, name and figures of the last day. */
export function Trade24hData(props: Props) {
  const { ticker24h, detail, favorite, onPress, onChangeFavorite } = props;
  const { t } = useTranslation('trade');
  const { bg, text } = useTheme();
  const { width } = useWindowDimensions();
  const height = scaled(width, 70);
  const heartRight = scaled(width, 44);
  const intro = detail?.intro;
  const price = `${asSent(ticker24h?.currentPrice)} ${ASSET_CODE_QEL}`;
  return (
    <View>
      <View style={[styles.banner, { height }]}>
        <Banner width={width} height={height} dip={width - heartRight - HEART / 2} />
        <View style={styles.price}>
          <ThemeAppText
            bold
            fontSize={fittingSize(price, width - BESIDE_PRICE, 30)}
            numberOfLines={1}
            style={styles.shrinks}
          >
            {price}
          </ThemeAppText>
          <PricePercent percent={ticker24h?.priceChangePercent} />
        </View>
        <FavouriteButton
          favorite={favorite}
          onPress={onChangeFavorite}
          style={[styles.heart, { right: heartRight, backgroundColor: bg.bgColorTertiary }]}
        />
      </View>
      <View style={[styles.below, { backgroundColor: bg.bgColorPrimary }]}>
        <ThemeAppText bold fontSize={18}>
          {detail?.code ?? ''}
        </ThemeAppText>
        <Touchable onPress={onPress} touchMargin={8} style={styles.intro}>
          <ThemeAppText tone="secondary" lineHeight={20} numberOfLines={1} style={styles.shrinks}>
            {intro || '-'}
          </ThemeAppText>
          {Boolean(intro) && (
            <SvgIcon
              name="right-arrow"
              size={14}
              color={text.textColorSecondary}
              style={styles.arrow}
            />
          )}
        </Touchable>
        <DayFigures
          figures={[
            [t('market.data24h.high'), ticker24h?.high24h],
            [t('market.data24h.low'), ticker24h?.low24h],
            [t('market.data24h.turnover'), ticker24h?.turnover24h],
            [t('market.data24h.volume'), ticker24h?.volume24h],
          ]}
        />
      </View>
    </View>
  );
}

/** A raised edge that dips around the heart. */
function Banner({ width, height, dip }: { width: number; height: number; dip: number }) {
  const id = useId();
  const { bg } = useTheme();
  const edge =
    `M0 20A20 20 0 0 1 20 0H${dip - 42}C${dip - 30} 0 ${dip - 29} 6 ${dip - 25} 11` +
    `A28 28 0 0 0 ${dip + 25} 11C${dip + 29} 6 ${dip + 30} 0 ${dip + 42} 0` +
    `H${Math.max(width - 20, dip + 42)}A20 20 0 0 1 ${width} 20`;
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
  banner: { justifyContent: 'flex-end', paddingHorizontal: 24 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  shrinks: { flexShrink: 1 },
  heart: {
    position: 'absolute',
    top: -20,
    width: HEART,
    height: HEART,
    borderRadius: HEART / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  below: { paddingTop: 14, paddingHorizontal: 24, gap: 8 },
  intro: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  arrow: { flexShrink: 0 },
});
