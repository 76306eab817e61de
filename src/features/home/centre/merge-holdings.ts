import { toNumber } from '@/core/formats/numbers';
import type { TradingAssetRecord, UserAssetRecord } from '@/features/wallet/api';

/** One product, as it is held in both libraries together. */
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
  /** Issued for circulation. */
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

const NOTHING: UserAssetRecord = { id: '', assetCode: '', totalAmount: 0, availableAmount: 0 };

/** In the order in which each product is first met; the platform token is none. */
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
      ...fromPersonal({ ...NOTHING, assetCode, assetIcon }),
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
