import { ASSET_CODE_QEL } from '@/core/constants';
import type { UserAssetRecord } from '../api';

/** The user's total and available QEL. */
export const heldQel = (holdings: readonly UserAssetRecord[]) => {
  const row = holdings.find(holding => holding?.assetCode === ASSET_CODE_QEL);
  return { total: Number(row?.totalAmount) || 0, available: Number(row?.availableAmount) || 0 };
};
