import { useEffect, useEffectEvent, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { isDefined } from '@/core/type-guards';
import {
  getuserAssetsList,
  userAssetsFavorite,
  userAssetsFavoriteCheck,
  userAssetsUnFavorite,
} from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { getMarket24h, getProjectDetail, getTickerOverview } from '../api';
import { EMPTY_OVERVIEW } from '../shared/TradeOverview';

/** Milliseconds in which what has come finds its place, out of sight. */
const SETTLING_MS = 300;

/** What is missing stays empty on the page; only without the project there is nothing to show. */
const readMarket = async (currencyPair: string, projectId: string, assetCode: string) => {
  const [[, ticker24h], [, overview], [, project], [, userAssets], [, favorite]] =
    await Promise.all([
      getMarket24h(currencyPair),
      getTickerOverview(currencyPair),
      getProjectDetail(projectId),
      getuserAssetsList(),
      userAssetsFavoriteCheck(assetCode),
    ]);
  await new Promise(resolve => setTimeout(resolve, SETTLING_MS));
  return {
    ticker24h,
    overview: overview ?? EMPTY_OVERVIEW,
    project,
    userAssets: Array.isArray(userAssets) ? userAssets.filter(isDefined) : [],
    favorite: Boolean(favorite),
  };
};

type Market = Awaited<ReturnType<typeof readMarket>>;

/** Everything that the page of a pair shows, read once. */
export const useMarket = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('trade');
  const { goBack } = useStack();
  const { ToastSuccess } = useToast();
  const [assetCode = ''] = currencyPair.split('/');
  const isNamed = Boolean(currencyPair && projectId);
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isNamed) leave();
  }, [isNamed]);

  const { data, loading, reload } = useRequest<Market>(
    async () => [null, await readMarket(currencyPair, projectId, assetCode)],
    [currencyPair, projectId],
    { when: isNamed },
  );

  /** What the user has said since the page was read. */
  const [marked, setMarked] = useState<{ since: Market | undefined; favorite: boolean }>();
  const favorite = marked && marked.since === data ? marked.favorite : Boolean(data?.favorite);
  const changeFavorite = useAction(async () => {
    const [error] = favorite
      ? await userAssetsUnFavorite({ assetCode })
      : await userAssetsFavorite({ assetCode, projectId });
    if (error) return;
    ToastSuccess(t(favorite ? 'market.nav.unfavorited' : 'market.nav.favorited'));
    setMarked({ since: data, favorite: !favorite });
  });

  return { data, loading, reload, assetCode, favorite, changeFavorite: changeFavorite.run };
};
