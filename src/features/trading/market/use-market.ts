import { useRequest } from '@/core/hooks/use-request';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { pause } from '@/core/pause';
import { getuserAssetsList, userAssetsFavoriteCheck } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { getMarket24h, getProjectDetail, getTickerOverview } from '../api';
import { splitPair } from '../shared/currency-pair';
import { EMPTY_OVERVIEW } from '../shared/TradeOverview';
import { useFavourite } from '../shared/use-favourite';

/** Time for the page to complete its layout while the loading indicator still covers it. */
const SETTLING_MS = 300;

/** Loads the data of the page. Failed parts stay empty; only a missing project makes the page unusable. */
const readMarket = async (currencyPair: string, projectId: string, assetCode: string) => {
  const [[tickerError, ticker24h], [overviewError, overview], [, project], [, favorite]] =
    await Promise.all([
      getMarket24h(currencyPair),
      getTickerOverview(currencyPair),
      getProjectDetail(projectId),
      userAssetsFavoriteCheck(assetCode),
    ]);
  await pause(SETTLING_MS);
  return {
    /** Null for a pair without trades, undefined if loading failed. */
    ticker24h: tickerError ? undefined : (ticker24h ?? null),
    overview: overviewError ? undefined : (overview ?? EMPTY_OVERVIEW),
    project,
    favorite: Boolean(favorite),
  };
};

type Market = Awaited<ReturnType<typeof readMarket>>;

/** Data and actions of the page of a trading pair. */
export const useMarket = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('trade');
  const { base: assetCode } = splitPair(currencyPair);
  const hasParams = Boolean(currencyPair && projectId);
  useLeaveUnless(hasParams);

  const inputs = [currencyPair, projectId];
  const { data, loading, reload } = useRequest<Market>(
    async () => [null, await readMarket(currencyPair, projectId, assetCode)],
    inputs,
    { when: hasParams },
  );
  const assets = useRequest(getuserAssetsList, inputs, { when: hasParams });

  const { favorite, changeFavorite } = useFavourite({
    assetCode,
    projectId,
    saved: Boolean(data?.favorite),
    version: data,
    texts: { added: t('market.nav.favorited'), removed: t('market.nav.unfavorited') },
  });

  return {
    data,
    loading,
    reload,
    assetCode,
    favorite,
    changeFavorite,
    /** The user's holdings. */
    assets,
  };
};
