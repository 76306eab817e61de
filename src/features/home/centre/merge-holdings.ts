import { toNumber } from '@/core/formats/numbers';
import type { TradingAssetRecord, UserAssetRecord } from '@/features/wallet/api';

/** Data product with the holdings from both token libraries. */
export type MergedAssetItem = {
  assetCode: string;
  assetName: string;
  assetIcon?: string;
  isCreator: boolean;
  valueInQel: number;
  priceChangePercent: number;
  preOrderAmount: number;
  projectId?: string;
  assetTotalAmount: number;
  assetAvailableAmount: number;
  tradingTotalAmount: number;
  tradingAvailableAmount: number;
  combinedTotalAmount: number;
  combinedAvailableAmount: number;
  hasPersonal: boolean;
  /** Whether the product has been issued for circulation. */
  hasTrading: boolean;
};

const QEL = 'QEL';

const fromPersonal = (held: UserAssetRecord): MergedAssetItem => {
  const total = toNumber(held.totalAmount);
  const available = toNumber(held.availableAmount);
  return {
    assetCode: held.assetCode,
    assetName: held.assetName || '',
    assetIcon: held.assetIcon,
    isCreator: held.isCreator === true,
    valueInQel: toNumber(held.valueInQel),
    priceChangePercent: toNumber(held.priceChangePercent),
    preOrderAmount: toNumber(held.preOrderAmount),
    projectId: held.projectId,
    assetTotalAmount: total,
    assetAvailableAmount: available,
    tradingTotalAmount: 0,
    tradingAvailableAmount: 0,
    combinedTotalAmount: total,
    combinedAvailableAmount: available,
    hasPersonal: true,
    hasTrading: Boolean(held.assetCode) && (held.canTradingAmount ?? null) !== null,
  };
};

const EMPTY_HOLDING: UserAssetRecord = {
  id: '',
  assetCode: '',
  totalAmount: 0,
  availableAmount: 0,
};

/** Merges the holdings by product, in order of first appearance. The platform token is left out. */
export const mergeHoldings = (
  personal: readonly UserAssetRecord[],
  trading: readonly TradingAssetRecord[],
): MergedAssetItem[] => {
  const items = new Map<string, MergedAssetItem>();
  for (const held of personal) {
    if (held?.assetCode !== QEL && held && !items.has(held.assetCode)) {
      items.set(held.assetCode, fromPersonal(held));
    }
  }
  for (const held of trading) {
    if (!held || held.assetCode === QEL) continue;
    const { assetCode, assetIcon, isPreorderProject } = held;
    const total = toNumber(held.totalAmount);
    const available = toNumber(held.availableAmount);
    const known = items.get(assetCode);
    const item = known ?? {
      ...fromPersonal({ ...EMPTY_HOLDING, assetCode, assetIcon }),
      hasPersonal: false,
    };
    items.set(assetCode, {
      ...item,
      preOrderAmount:
        ((!known || isPreorderProject) && toNumber(held.preOrderAmount)) || item.preOrderAmount,
      tradingTotalAmount: total,
      tradingAvailableAmount: available,
      combinedTotalAmount: item.assetTotalAmount + total,
      combinedAvailableAmount: item.assetAvailableAmount + available,
      hasTrading: true,
    });
  }
  return [...items.values()];
};
