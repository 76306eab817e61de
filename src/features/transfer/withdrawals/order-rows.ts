import { ASSET_CODE_QEL } from '@/core/constants';
import { inMoney } from '@/core/formats/numbers';
import { currencySymbol, RechargeTypeEnum } from '@/features/wallet/shared/recharge-codes';
import type { useTranslation } from '@/localisation/i18n';
import type { WithdrawalOrder } from '../api';

type T = ReturnType<typeof useTranslation<'payment'>>['t'];

const METHODS = {
  [RechargeTypeEnum.WECHAT]: 'wechat',
  [RechargeTypeEnum.ALIPAY]: 'alipay',
  [RechargeTypeEnum.UNIONPAY]: 'unionpay',
  [RechargeTypeEnum.PAYPAL]: 'paypal',
  [RechargeTypeEnum.APPLEPAY]: 'applepay',
} as const;

/** Name of a payment channel; undefined for unknown types. */
export const methodName = (t: T, type: number) => {
  const method = METHODS[type as RechargeTypeEnum] as
    (typeof METHODS)[RechargeTypeEnum] | undefined;
  return method && t(`withdraw.rechargeMethods.${method}`);
};

/** Labels and values of a withdrawal, for its card and its page. */
export const orderRows = (t: T, order: WithdrawalOrder) => {
  const symbol = currencySymbol(order.currency);
  const price = inMoney(order.computingPowerPrice, symbol);
  return {
    orderId: [t('withdrawDetail.orderId'), order.id],
    userName: [t('withdrawDetail.userName'), order.realName],
    account: [t('withdrawDetail.account'), order.withdrawAccount],
    mode: [t('withdrawDetail.mode'), methodName(t, order.withdrawalType)],
    price: [t('withdrawDetail.price'), price === '-' ? price : `${price}/${ASSET_CODE_QEL}`],
    money: [t('withdrawDetail.amount'), inMoney(order.withdrawalMoney, symbol)],
    fee: [t('withdrawDetail.fee'), inMoney(order.serviceFee ?? 0, symbol)],
    time: [t('withdrawDetail.time'), order.createTime],
  } as const;
};
