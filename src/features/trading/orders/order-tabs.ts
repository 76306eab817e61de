/*
 * Defines the tabs of the order list, tying each one to its label, its request function and the
 * statuses it covers. The history and trade record tabs share one request and differ in their
 * statuses.
 */
import type { LabelKey } from '@/localisation/i18n';
import { getCurrentOrderListByPage, getOrderListByPage } from '../api';

/** Statuses of open orders, which can still be cancelled. */
export const OPEN_STATUSES: readonly number[] = [1, 2, 3, 5];

type Tab = { label: LabelKey; api: unknown; statusList: readonly number[] };
export const ORDER_TABS = {
  CurrentOrder: {
    label: 'order:orderList.tabs.open',
    api: getCurrentOrderListByPage,
    statusList: OPEN_STATUSES,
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
} as const satisfies Record<string, Tab>;

export type OrderTab = keyof typeof ORDER_TABS;

/**
 * Keeps the order in which the tabs are written above.
 */
export const ORDER_TAB_KEYS = Object.keys(ORDER_TABS) as OrderTab[];
