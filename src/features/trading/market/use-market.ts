import { useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import { useRequest } from '@/core/hooks/use-request';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { useToast } from '@/core/overlays/use-toast';
import { QUIET, type Quiet } from '@/core/request/carry-out';
import { pause } from '@/core/pause';
import { isDefined } from '@/core/type-guards';
import {
  getuserAssetsList,
  userAssetsFavoriteCheck,
  type UserAssetRecord,
} from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { getMarket24h, getProjectDetail, getTickerOverview } from '../api';
import { splitPair } from '../shared/currency-pair';
import { EMPTY_OVERVIEW } from '../shared/TradeOverview';
import { useFavourite } from '../shared/use-favourite';

/** Time for the page to complete its layout while the loading indicator still covers it. */
const SETTLING_MS = 300;

/** Loads all data of the page. Failed parts stay empty; only a missing project makes the page unusable. */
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

/** The user's holdings, undefined until they are loaded, which must not look like an empty balance. */
const useHoldings = () => {
  const latest = useLatest();
  const [holdings, setHoldings] = useState<readonly UserAssetRecord[]>();
  /** Resolves to whether they were loaded. Keeps the old ones if not. */
  const load = async (quiet?: Quiet) => {
    let isLoaded = false;
    await latest.run(
      () => getuserAssetsList(quiet),
      ([, list]) => {
        if (!Array.isArray(list)) return;
        setHoldings(list.filter(isDefined));
        isLoaded = true;
      },
    );
    return isLoaded;
  };
  return { holdings, load };
};

/** Data and actions of the page of a trading pair. */
export const useMarket = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('trade');
  const { showLoading, hideLoading } = useToast();
  const { base: assetCode } = splitPair(currencyPair);
  const hasParams = Boolean(currencyPair && projectId);
  useLeaveUnless(hasParams);

  const { holdings, load: loadHoldings } = useHoldings();
  const { data, loading, reload } = useRequest<Market>(
    async () => {
      const [market] = await Promise.all([
        readMarket(currencyPair, projectId, assetCode),
        loadHoldings(),
      ]);
      return [null, market];
    },
    [currencyPair, projectId],
    { when: hasParams },
  );

  const { favorite, changeFavorite } = useFavourite({
    assetCode,
    projectId,
    saved: Boolean(data?.favorite),
    version: data,
    texts: { added: t('market.nav.favorited'), removed: t('market.nav.unfavorited') },
  });

  /** Reloads the holdings for an order. Only waits for them if none are known. */
  const prepareOrder = async () => {
    const loaded = loadHoldings();
    if (holdings) return true;
    showLoading(t('common:loading.loading'));
    const isLoaded = await loaded;
    hideLoading();
    return isLoaded;
  };

  return {
    data,
    loading,
    reload,
    assetCode,
    favorite,
    changeFavorite,
    userAssets: holdings ?? [],
    // a failed order has its own error message
    reloadAssets: () => void loadHoldings(QUIET),
    prepareOrder,
  };
};
