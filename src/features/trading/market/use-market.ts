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
import { EMPTY_OVERVIEW } from '../shared/TradeOverview';
import { useFavourite } from '../shared/use-favourite';

/** Milliseconds in which what has come finds its place, out of sight. */
const SETTLING_MS = 300;

/** What is missing stays empty on the page; only without the project there is nothing to show. */
const readMarket = async (currencyPair: string, projectId: string, assetCode: string) => {
  const [[unpriced, ticker24h], [unseen, overview], [, project], [, userAssets], [, favorite]] =
    await Promise.all([
      getMarket24h(currencyPair),
      getTickerOverview(currencyPair),
      getProjectDetail(projectId),
      getuserAssetsList(),
      userAssetsFavoriteCheck(assetCode),
    ]);
  await pause(SETTLING_MS);
  return {
    /** A pair without trades has no figures; nothing when they could not be read. */
    ticker24h: unpriced ? undefined : (ticker24h ?? null),
    overview: unseen ? undefined : (overview ?? EMPTY_OVERVIEW),
    project,
    userAssets: ownRows(userAssets),
    favorite: Boolean(favorite),
  };
};

/** Nothing when they could not be read: no balance may be taken for none. */
const ownRows = (userAssets: readonly UserAssetRecord[] | null | undefined) =>
  Array.isArray(userAssets) ? userAssets.filter(isDefined) : undefined;

type Market = Awaited<ReturnType<typeof readMarket>>;

/** Everything that the page of a pair shows, read once. */
export const useMarket = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('trade');
  const { showLoading, hideLoading } = useToast();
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

  /** Read once more for an order, when they did not come with the page. */
  const [late, setLate] = useState<UserAssetRecord[]>();
  const userAssets = data?.userAssets ?? late;
  const readAssets = async () => {
    if (userAssets) return true;
    showLoading(t('common:loading.loading'));
    const [, answer] = await getuserAssetsList();
    hideLoading();
    const rows = ownRows(answer);
    setLate(rows);
    return rows !== undefined;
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
