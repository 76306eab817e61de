import type { ApiResult } from '@/core/request/result';
import { getUserTradingAssets, tradingRows, type TradingAssetRecord } from '@/features/wallet/api';

const PAGE_SIZE = 10;

/** Reads all pages of the circulating holdings. */
export const getAllTradingAssets = async (): Promise<ApiResult<TradingAssetRecord[]>> => {
  const rows = new Map<string, TradingAssetRecord>();
  for (let page = 1; ; page++) {
    const [failure, data] = await getUserTradingAssets({ page, size: PAGE_SIZE });
    if (failure) return [failure, undefined];
    const more = tradingRows(data);
    const known = rows.size;
    for (const row of more) if (row) rows.set(row.assetCode, row);
    // a server without paging returns the same rows again
    if (more.length < PAGE_SIZE || rows.size === known) return [null, [...rows.values()]];
  }
};
