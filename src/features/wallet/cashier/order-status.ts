import { i18n } from '@/localisation/i18n';

/** How a merchant's order stands. */
export enum OrderStatus {
  WAIT_PAY,
  TIMEOUT,
  REFUND,
  PENDING_ON_CHAIN,
  PAY_FAIL_CHAIN_FAIL,
  PAY_SUCCESS,
  AMOUNT_WAIT_UNLOCK,
  FINISH,
  REFUND_PENDING,
  REFUND_SUCCESS,
  REFUND_FAIL,
}

/** The letters that the platform writes; 5, 6 and 7 share one. */
export const OrderStatusCodeMap: Readonly<Record<OrderStatus, string>> = {
  [OrderStatus.WAIT_PAY]: 'W',
  [OrderStatus.TIMEOUT]: 'T',
  [OrderStatus.REFUND]: 'R',
  [OrderStatus.PENDING_ON_CHAIN]: 'P',
  [OrderStatus.PAY_FAIL_CHAIN_FAIL]: 'F',
  [OrderStatus.PAY_SUCCESS]: 'S',
  [OrderStatus.AMOUNT_WAIT_UNLOCK]: 'S',
  [OrderStatus.FINISH]: 'S',
  [OrderStatus.REFUND_PENDING]: 'RP',
  [OrderStatus.REFUND_SUCCESS]: 'RS',
  [OrderStatus.REFUND_FAIL]: 'RF',
};

/** In the present language. */
export const orderStatusName = (status: OrderStatus) =>
  ({
    [OrderStatus.WAIT_PAY]: i18n.t('common:terminology.pendingTransfer'),
    [OrderStatus.TIMEOUT]: '订单超时',
    [OrderStatus.REFUND]: '订单拒绝',
    [OrderStatus.PENDING_ON_CHAIN]: i18n.t('common:terminology.ongoingTransfer'),
    [OrderStatus.PAY_FAIL_CHAIN_FAIL]: i18n.t('payment:recharge.payFailed'),
    [OrderStatus.PAY_SUCCESS]: i18n.t('payment:recharge.paySuccess'),
    [OrderStatus.AMOUNT_WAIT_UNLOCK]: i18n.t('common:terminology.quantityUnlocking'),
    [OrderStatus.FINISH]: '订单结束',
    [OrderStatus.REFUND_PENDING]: '退款中',
    [OrderStatus.REFUND_SUCCESS]: '退款成功',
    [OrderStatus.REFUND_FAIL]: '退款失败',
  })[status];

/** The lowest status of a letter; none for a letter that the app does not know. */
export const getOrderStatusByCode = (letter: string): OrderStatus | undefined => {
  const known = Object.entries(OrderStatusCodeMap).find(([, code]) => code === letter);
  return known && Number(known[0]);
};
