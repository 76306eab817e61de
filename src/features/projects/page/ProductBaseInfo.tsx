import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toExactDecimal } from '@/core/formats/numbers';
import { fittingSize } from '@/ui/fitting-size';
import { HeaderBand } from '@/features/trading/shared/HeaderBand';
import { useTranslation } from '@/localisation/i18n';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { PricePercent } from '@/ui/widgets/PricePercent';
import { StatusTag } from '@/ui/widgets/StatusTag';
import type { Project } from './use-project';

const MAX_NAME_LENGTH = 15;

/** Width taken by the margins and the price change. */
const RESERVED_WIDTH = 142;

/** Name and price of a project, with the favourite button. */
export function ProductBaseInfo({ project }: { project: Project }) {
  const { t } = useTranslation('project');
  const { width } = useWindowDimensions();
  const { detail, assetCode, isIssued, ticker24h, favorite, changeFavorite } = project;
  const name = detail?.code || assetCode;
  const isPriced = ticker24h !== undefined;
  const price = `${isPriced ? toExactDecimal(ticker24h?.currentPrice) : '-'} ${ASSET_CODE_QEL}`;
  return (
    <View>
      <HeaderBand favorite={favorite} onChangeFavorite={isIssued ? changeFavorite : undefined}>
        <View style={styles.row}>
          <ThemeAppText accessibilityRole="header" bold fontSize={20} numberOfLines={1}>
            {name.length > MAX_NAME_LENGTH ? `${name.slice(0, MAX_NAME_LENGTH)}...` : name}
          </ThemeAppText>
          {!isIssued && (
            <StatusTag align="center">{t('projectInfo.productInfo.unissued')}</StatusTag>
          )}
        </View>
      </HeaderBand>
      <View style={[styles.row, styles.price]}>
        <ThemeAppText
          bold
          fontSize={fittingSize(price, width - RESERVED_WIDTH, 30)}
          numberOfLines={1}
          style={styles.shrinks}
        >
          {price}
        </ThemeAppText>
        {isPriced ? (
          <PricePercent percent={ticker24h?.priceChangePercent} />
        ) : (
          <ReloadLine requests={[project.tickerRequest]} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  price: {
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 16,
    rowGap: 4,
    paddingHorizontal: 24,
    paddingTop: 12,
  },
  shrinks: { flexShrink: 1 },
});
