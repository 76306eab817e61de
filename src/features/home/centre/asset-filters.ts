import type { MergedAssetItem } from './merge-holdings';

export type AssetTab = 'assetsTotal' | 'personal' | 'trading' | 'preOrder';
type Issuer = 'all' | 'created' | 'participated';
/** Amounts shown at the right end of each row. */
export type ShownAmounts = 'marketValue' | 'circulatingOriginal' | 'tradableTotal';
export type AssetFilter = { left: Issuer; right: ShownAmounts };

export const DEFAULT_FILTER: AssetFilter = { left: 'all', right: 'marketValue' };

const IN_TAB: Readonly<Record<AssetTab, (item: MergedAssetItem) => boolean>> = {
  assetsTotal: () => true,
  personal: item => item.hasPersonal,
  trading: item => item.hasTrading,
  preOrder: item => item.preOrderAmount > 0,
};

const BY_ISSUER: Readonly<Record<Issuer, (item: MergedAssetItem) => boolean>> = {
  all: () => true,
  created: item => item.isCreator,
  participated: item => !item.isCreator,
};

export const itemsOfTab = (items: readonly MergedAssetItem[], tab: AssetTab) =>
  items.filter(IN_TAB[tab]);

/** Pre-orders cannot be filtered. */
export const filterItems = (
  items: readonly MergedAssetItem[],
  tab: AssetTab,
  { left }: AssetFilter,
) => itemsOfTab(items, tab).filter(item => tab === 'preOrder' || BY_ISSUER[left](item));
