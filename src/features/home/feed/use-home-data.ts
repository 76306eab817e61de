import { useEffect, useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { QUIET } from '@/core/request/carry-out';
import { useUserSettings } from '@/core/stores/settings';
import { getAllArticleList, PUBLISHED } from '@/features/community/api';
import { getPellorunTrainingStatus } from '@/features/game/api';
import { useGameStore } from '@/features/game/shared/game-store';
import { getUserAssetProfitList, getUserConvertTotalAssetAmount } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { withData } from '../with-data';
import { getTickerList } from './product-list';

/** Maximum number of products; the markets tab shows all of them. */
const MAX_PRODUCTS = 5;

const MOST_LIKED = { current: 1, size: 8, status: PUBLISHED, orderField: 'like_count' } as const;

/** Data of the home tab. */
export const useHomeData = () => {
  const { language } = useTranslation();
  const { fetchGameList, ...games } = useGameStore();
  const appPreference = useUserSettings(state => state.appPreference);
  const showsProducts = appPreference === 'all' || appPreference === 'product';
  const total = useRequest(withData(getUserConvertTotalAssetAmount), [], { onFocus: true });
  const profits = useRequest(withData(getUserAssetProfitList));
  const products = useRequest(getTickerList, [language], { when: showsProducts });
  const training = useRequest(getPellorunTrainingStatus, [], { onFocus: true });
  const articles = useRequest(
    withData(() => getAllArticleList(MOST_LIKED, QUIET)),
    [],
    { onFocus: true },
  );
  const [hidden, setHidden] = useState<readonly string[]>([]);

  useEffect(() => void fetchGameList(), [fetchGameList, language]);

  const records = articles.data?.records;
  return {
    total,
    totalAssetAmount: total.data && (total.data.convertTotalAsset ?? 0),
    assetProfitList: Array.isArray(profits.data) ? profits.data.filter(Boolean) : [],
    trainData: training.data ?? undefined,
    getTrainData: training.reload,
    tickerList: products.data?.slice(0, MAX_PRODUCTS) ?? [],
    articleList: Array.isArray(records)
      ? records.filter(article => article && !hidden.includes(article.id))
      : [],
    /** Hides an article from the list. */
    removeArticle: (id: string) => setHidden(old => [...old, id]),
    games: { ...games, reload: fetchGameList },
    products,
    articles,
    appPreference,
    showsProducts,
    /** Reloads one after the other; a failed request does not stop the next ones. */
    onRefresh: async () => {
      for (const { reload } of [total, profits, articles, products]) await reload();
      await fetchGameList();
    },
  };
};
