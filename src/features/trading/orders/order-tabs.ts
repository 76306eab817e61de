import type { LabelKey } from '@/localisation/i18n';
import { getCurrentOrderListByPage, getOrderListByPage } from '../api';

/** Orders that can still be exchanged, and cancelled. */
export const OPEN_STATUSES: readonly number[] = [1, 2, 3, 5];

export const ORDER_TABS = {
  CurrentOrder: {
    label: 'order:orderList.tabs.open',
    api: getCurrentOrderListByPage,
    statusList: [1, 2, 3, 5],
  },
  HistoryOrder: {
    label: 'order:orderList.tabs.history',
    api: getOrderListByPage,
    statusList: [1, 2, 3, 4, 5, 6, 7, 8],
  },
  TradeRecord: {
    label: 'order:orderList.tabs.tradeRecord',
    api: getOrderListByPage,
    statusList: [3, 4],
  },
} as const satisfies Record<string, { label: LabelKey; api: unknown; statusList: number[] }>;

export type OrderTab = keyof typeof ORDER_TABS;

export const ORDER_TAB_KEYS = Object.keys(ORDER_TABS) as OrderTab[];
