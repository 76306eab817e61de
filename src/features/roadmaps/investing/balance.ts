import type { ApiResult } from '@/core/request/result';
import { getuserAssetsList } from '@/features/wallet/api';
import { heldQel } from '@/features/wallet/shared/held-qel';

/** Loads the QEL that the user can invest. */
export const getBalance = async (): Promise<ApiResult<number>> => {
  const [error, assets] = await getuserAssetsList();
  return error ? [error, undefined] : [null, heldQel(assets).available];
};
