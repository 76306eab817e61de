import { inQel, orDash, toExactDecimal } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import type { TickerOverview } from '../api';
import { splitPair } from './currency-pair';
import { TradeOverviewItem } from './TradeOverviewItem';

/** Prices, market cap and supply of a product. */
export function KeyData({ overview }: { overview: TickerOverview }) {
  const { t } = useTranslation('trade');
  const { marketCap, completeLiquidityMarketCap: fullMarketCap } = overview;
  const { base } = splitPair(overview.currencyPair);
  const isKnown = [marketCap, fullMarketCap].every(value => orDash(value) !== '-');
  const ratio = fullMarketCap ? (marketCap / fullMarketCap) * 100 : 0;
  const priceAt = (price: number, time: string) =>
    price ? [inQel(price), time && `(${time})`].filter(Boolean).join(' ') : '-';
  const inBase = (value: number) =>
    orDash(value) === '-' ? '-' : `${toExactDecimal(value)} ${base}`;
  return (
    <>
      <TradeOverviewItem title={t('market.overview.rank')} value={overview.rank} />
      <TradeOverviewItem title={t('market.overview.marketCap')} value={inQel(marketCap)} />
      <TradeOverviewItem
        title={t('market.overview.publishPrice')}
        value={inQel(overview.publishPrice)}
      />
      <TradeOverviewItem title={t('market.overview.publishTime')} value={overview.publishTime} />
      <TradeOverviewItem
        title={t('market.overview.highPrice')}
        value={priceAt(overview.allTimeHigh, overview.allTimeHighTime)}
      />
      <TradeOverviewItem
        title={t('market.overview.lowPrice')}
        value={priceAt(overview.allTimeLow, overview.allTimeLowTime)}
      />
      <TradeOverviewItem
        title={t('market.overview.maxSupply')}
        value={inBase(overview.maxSupply)}
      />
      <TradeOverviewItem
        title={t('market.overview.totalSupply')}
        value={inBase(overview.totalSupply)}
      />
      <TradeOverviewItem title={t('market.overview.fullMarketCap')} value={inQel(fullMarketCap)} />
      <TradeOverviewItem
        title={t('market.overview.marketCapRatio')}
        value={isKnown ? `${toExactDecimal(ratio)}%` : '-'}
      />
      <TradeOverviewItem title={t('market.overview.holders')} value={overview.holder} />
      <TradeOverviewItem
        isCopyable
        title={t('market.overview.contractAddress')}
        value={overview.contractAddress}
      />
    </>
  );
}
