import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { ProjectRecord, Ticker24h } from '../api';
import { toExactDecimal } from '@/core/formats/numbers';
import { FigureRow } from '@/ui/widgets/FigureRow';
import { fittingSize } from '@/ui/fitting-size';
import { HeaderBand } from '../shared/HeaderBand';

type Props = {
  /** Undefined if loading failed. */
  ticker24h: Ticker24h | null | undefined;
  /** Offers to reload in that case. */
  failed: RequestOutcome;
  detail: ProjectRecord | null | undefined;
  favorite: boolean;
  /** Opens the description of the product. */
  onPress: () => void;
  onChangeFavorite: () => void;
};

/** Width taken by the margins and the price change. */
const RESERVED_WIDTH = 142;

/** Price and name of the product, with its 24-hour statistics. */
export function Trade24hData(props: Props) {
  const { ticker24h, failed, detail, favorite, onPress, onChangeFavorite } = props;
  const { t } = useTranslation('trade');
  const { bg, text } = useTheme();
  const { width } = useWindowDimensions();
  const intro = detail?.intro;
  const isKnown = ticker24h !== undefined;
  const price = isKnown ? `${toExactDecimal(ticker24h?.currentPrice)} ${ASSET_CODE_QEL}` : '-';
  const figure = (value?: number) => (isKnown ? value : '-');
  return (
    <View>
      <HeaderBand favorite={favorite} onChangeFavorite={onChangeFavorite}>
        <View style={styles.price}>
          <ThemeAppText
            bold
            fontSize={fittingSize(price, width - RESERVED_WIDTH, 30)}
            numberOfLines={1}
            style={styles.shrinks}
          >
            {price}
          </ThemeAppText>
          {isKnown ? (
            <PricePercent percent={ticker24h?.priceChangePercent} />
          ) : (
            <ReloadLine requests={[failed]} />
          )}
        </View>
      </HeaderBand>
      <View style={[styles.below, { backgroundColor: bg.bgColorPrimary }]}>
        <ThemeAppText role="heading" bold fontSize={18}>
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
        <FigureRow
          style={styles.figures}
          figures={[
            [t('market.data24h.high'), figure(ticker24h?.high24h)],
            [t('market.data24h.low'), figure(ticker24h?.low24h)],
            [t('market.data24h.turnover'), figure(ticker24h?.turnover24h)],
            [t('market.data24h.volume'), figure(ticker24h?.volume24h)],
          ]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  shrinks: { flexShrink: 1 },
  below: { paddingTop: 14, paddingHorizontal: 24, gap: 8 },
  intro: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  arrow: { flexShrink: 0 },
  figures: { marginTop: 18 },
});
