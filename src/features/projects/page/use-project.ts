import { useEffect, useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useLeaveUnless } from '@/core/navigation/use-leave-unless';
import { getMarket24h, getProjectDetail, getTickerOverview } from '@/features/trading/api';
import { splitPair } from '@/features/trading/shared/currency-pair';
import { EMPTY_OVERVIEW } from '@/features/trading/shared/TradeOverview';
import { useFavourite } from '@/features/trading/shared/use-favourite';
import { getuserAssetsList, userAssetsFavoriteCheck } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';

const ISSUED = 5;

/** Time for the page to complete its layout while the loading indicator still covers it. */
const SETTLING_MS = 300;

/** True until shortly after loading has finished. Another `key` starts over. */
const useSettling = (key: string, isLoading: boolean) => {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    if (isLoading) return undefined;
    const timer = setTimeout(() => setSettled(key), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [key, isLoading]);
  return settled !== key;
};

/** Data of the project page. It opens once the project record is loaded; the rest is added as it arrives. */
export const useProject = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('project');
  const { base: assetCode } = splitPair(currencyPair);
  const hasParams = Boolean(currencyPair && projectId);
  useLeaveUnless(hasParams);

  const record = useRequest(() => getProjectDetail(projectId), [currencyPair, projectId], {
    when: hasParams,
  });
  const detail = record.data ?? undefined;
  const isKnown = detail !== undefined;
  const isIssued = detail?.status === ISSUED;
  const assets = useRequest(getuserAssetsList, [projectId], { when: isKnown });
  const overview = useRequest(() => getTickerOverview(currencyPair), [currencyPair], {
    when: isKnown,
  });
  const ticker = useRequest(() => getMarket24h(currencyPair), [currencyPair], { when: isIssued });
  const check = useRequest(() => userAssetsFavoriteCheck(assetCode), [assetCode], {
    when: isIssued,
  });
  const mark = useFavourite({
    assetCode,
    projectId,
    saved: Boolean(check.data),
    version: assetCode,
    texts: { added: t('projectInfo.favorite.added'), removed: t('projectInfo.favorite.removed') },
  });

  return {
    loading:
      useSettling(`${currencyPair} ${projectId}`, record.loading) || (!detail && record.loading),
    reload: record.reload,
    assetCode,
    detail,
    isIssued,
    /** Undefined until it is loaded. */
    overview: overview.data === undefined ? undefined : (overview.data ?? EMPTY_OVERVIEW),
    overviewRequest: overview,
    /** Null if the product is not issued or was never traded, undefined until it is loaded. */
    ticker24h: isIssued ? ticker.data : null,
    tickerRequest: ticker,
    /** The user's holdings. */
    assets,
    ...mark,
  };
};

export type Project = ReturnType<typeof useProject>;
