import { useRequest } from '@/core/hooks/use-request';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { isDefined } from '@/core/type-guards';
import { getuserAssetsList, userAssetsFavoriteCheck } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { getMarket24h, getProjectDetail, getTickerOverview } from '../api';
import { EMPTY_OVERVIEW } from '../shared/TradeOverview';
import { useFavourite } from '../shared/use-favourite';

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
  const [assetCode = ''] = currencyPair.split('/');
  const isNamed = Boolean(currencyPair && projectId);
  useLeaveUnless(isNamed);

  const { data, loading, reload } = useRequest<Market>(
    async () => [null, await readMarket(currencyPair, projectId, assetCode)],
    [currencyPair, projectId],
    { when: isNamed },
  );

  const { favorite, changeFavorite } = useFavourite({
    assetCode,
    projectId,
    known: Boolean(data?.favorite),
    since: data,
    texts: { added: t('market.nav.favorited'), removed: t('market.nav.unfavorited') },
  });

  return { data, loading, reload, assetCode, favorite, changeFavorite };
};
