import { ASSET_CODE_QEL } from '@/core/constants';
import { toNumber } from '@/core/formats/numbers';
import type { ApiResult } from '@/core/request/result';
import {
  getuserAssetsList,
  getUserTradingAssets,
  tradingRows,
  type UserAssetRecord,
} from '@/features/wallet/api';

/** Data product in one of the user's libraries. */
export type Product = {
  id: string;
  code: string;
  name: string;
  icon: string;
  total: number;
  /** Amount that can be transferred to the other library. */
  available: number;
};

export type Library = 'personal' | 'circulation';

/** Large enough for all products. */
const ONE_PAGE = { page: 1, size: 500 };

/**
 * Returns a function that loads the products of a library. Circulating products come without names, which are
 * taken from the fixed library and cached.
 */
export const createProductReader = () => {
  const names = new Map<string, Pick<Product, 'name' | 'icon'>>();

  const readHoldings = async (): Promise<ApiResult<UserAssetRecord[]>> => {
    const [failure, all] = await getuserAssetsList();
    if (failure) return [failure, undefined];
    const holdings = all.filter(Boolean);
    for (const { assetCode, assetName, assetIcon } of holdings) {
      names.set(assetCode, { name: assetName || assetCode, icon: assetIcon ?? '' });
    }
    return [null, holdings.filter(({ assetCode }) => assetCode !== ASSET_CODE_QEL)];
  };

  const read: Record<Library, () => Promise<ApiResult<Product[]>>> = {
    personal: async () => {
      const [failure, holdings] = await readHoldings();
      if (failure) return [failure, undefined];
      const products = holdings.map(holding => ({
        id: holding.id || holding.assetCode,
        code: holding.assetCode,
        name: holding.assetName || holding.assetCode,
        icon: holding.assetIcon ?? '',
        total: toNumber(holding.assetTotalAmount ?? holding.totalAmount),
        available: toNumber(holding.availableAmount ?? holding.canTradingAmount),
      }));
      return [null, products];
    },
    circulation: async () => {
      if (!names.size) await readHoldings();
      const [failure, data] = await getUserTradingAssets(ONE_PAGE);
      if (failure) return [failure, undefined];
      const products = tradingRows(data)
        .filter(row => row && row.assetCode !== ASSET_CODE_QEL)
        .map(row => ({
          id: row.assetCode,
          code: row.assetCode,
          name: names.get(row.assetCode)?.name ?? row.assetCode,
          icon: row.assetIcon || (names.get(row.assetCode)?.icon ?? ''),
          total: toNumber(row.totalAmount),
          available: toNumber(row.canTradingAmount ?? row.availableAmount),
        }));
      return [null, products];
    },
  };
  return (library: Library) => read[library]();
};
