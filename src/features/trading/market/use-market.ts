import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { useToast } from '@/core/overlays/use-toast';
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
  const [
    [tickerError, ticker24h],
    [overviewError, overview],
    [, project],
    [, assets],
    [, favorite],
  ] = await Promise.all([
    getMarket24h(currencyPair),
    getTickerOverview(currencyPair),
    getProjectDetail(projectId),
    getuserAssetsList(),
    userAssetsFavoriteCheck(assetCode),
  ]);
  await pause(SETTLING_MS);
  return {
    /** Null for a pair without trades, undefined if loading failed. */
    ticker24h: tickerError ? undefined : (ticker24h ?? null),
    overview: overviewError ? undefined : (overview ?? EMPTY_OVERVIEW),
    project,
    userAssets: validAssets(assets),
    favorite: Boolean(favorite),
  };
};

/** Undefined if loading failed, which must not look like an empty balance. */
const validAssets = (userAssets: readonly UserAssetRecord[] | null | undefined) =>
  Array.isArray(userAssets) ? userAssets.filter(isDefined) : undefined;

type Market = Awaited<ReturnType<typeof readMarket>>;

/** Data and actions of the page of a trading pair. */
export const useMarket = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('trade');
  const { showLoading, hideLoading } = useToast();
  const { base: assetCode } = splitPair(currencyPair);
  const hasParams = Boolean(currencyPair && projectId);
  useLeaveUnless(hasParams);

  const { data, loading, reload } = useRequest<Market>(
    async () => [null, await readMarket(currencyPair, projectId, assetCode)],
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

  /** Loaded before the order sheet opens, if they failed to load with the page. */
  const [retriedAssets, setRetriedAssets] = useState<UserAssetRecord[]>();
  const userAssets = data?.userAssets ?? retriedAssets;
  const readAssets = async () => {
    if (userAssets) return true;
    showLoading(t('common:loading.loading'));
    const [, answer] = await getuserAssetsList();
    hideLoading();
    const assets = validAssets(answer);
    setRetriedAssets(assets);
    return assets !== undefined;
  };

  return {
    data,
    loading,
    reload,
    assetCode,
    favorite,
    changeFavorite,
    userAssets: userAssets ?? [],
    readAssets,
  };
};
