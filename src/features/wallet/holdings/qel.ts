import { ASSET_CODE_QEL } from '@/core/constants';
import type { UserAssetRecord } from '../api';

/** What the user holds of the platform token; nothing until it is known. */
export const heldQel = (holdings: readonly UserAssetRecord[] | null | undefined) => {
  if (!holdings) return undefined;
  const row = holdings.find(holding => holding?.assetCode === ASSET_CODE_QEL);
  return { total: Number(row?.totalAmount) || 0, available: Number(row?.availableAmount) || 0 };
};
