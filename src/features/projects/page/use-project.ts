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

/** Milliseconds in which what has come finds its place, out of sight. */
const SETTLING_MS = 300;

/** True from the start until shortly after the answer, and again for another project. */
const useSettling = (name: string, waits: boolean) => {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    if (waits) return undefined;
    const timer = setTimeout(() => setSettled(name), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [name, waits]);
  return settled !== name;
};

/** What the page of a project shows. Only its record is waited for; the rest comes when it comes. */
export const useProject = (currencyPair: string, projectId: string) => {
  const { t } = useTranslation('project');
  const { base: assetCode } = splitPair(currencyPair);
  const isNamed = Boolean(currencyPair && projectId);
  useLeaveUnless(isNamed);

  const record = useRequest(() => getProjectDetail(projectId), [currencyPair, projectId], {
    when: isNamed,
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
    /** Nothing while it is not known. */
    overview: overview.data === undefined ? undefined : (overview.data ?? EMPTY_OVERVIEW),
    overviewRequest: overview,
    /** None before it is issued or traded; nothing while it is not known. */
    ticker24h: isIssued ? ticker.data : null,
    /** What the user holds. */
    assets,
    ...mark,
  };
};

export type Project = ReturnType<typeof useProject>;
