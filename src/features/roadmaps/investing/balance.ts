import { ASSET_CODE_QEL } from '@/core/constants';
import type { ApiResult } from '@/core/request/result';
import { getuserAssetsList } from '@/features/wallet/api';

/** The QEL that the user can invest. */
export const getBalance = async (): Promise<ApiResult<number>> => {
  const [error, assets] = await getuserAssetsList();
  if (error) return [error, undefined];
  const own = assets.find(({ assetCode }) => assetCode === ASSET_CODE_QEL);
  return [null, Number(own?.availableAmount ?? 0)];
};
