import { i18n } from '@/localisation/i18n';

/** Status of a merchant order. */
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

/** Status codes of the platform. The statuses 5, 6 and 7 share a code. */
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

/** Name of a status in the current language. */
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

/** First status with a code; undefined for unknown codes. */
export const getOrderStatusByCode = (code: string): OrderStatus | undefined => {
  const entry = Object.entries(OrderStatusCodeMap).find(([, known]) => known === code);
  return entry && Number(entry[0]);
};
