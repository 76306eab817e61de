import { i18n } from '@/localisation/i18n';

/** Payment channel of a recharge. */
export enum RechargeTypeEnum {
  WECHAT = 0,
  ALIPAY = 1,
  UNIONPAY = 2,
  PAYPAL = 3,
  APPLEPAY = 5,
}

/** The same codes as strings. */
export enum RechargeTypeStrEnum {
  WECHAT = '0',
  ALIPAY = '1',
  UNIONPAY = '2',
  PAYPAL = '3',
  APPLEPAY = '5',
}

/** Undefined for codes that the server may add later. */
type Texts<Code extends string | number> = Readonly<Record<Code, string>> &
  Readonly<Record<Code extends number ? number : string, string | undefined>>;

export const RECHARGE_TYPE_TEXT_MAP: Texts<RechargeTypeEnum> = {
  [RechargeTypeEnum.WECHAT]: '微信',
  [RechargeTypeEnum.ALIPAY]: '支付宝',
  [RechargeTypeEnum.UNIONPAY]: '银联',
  [RechargeTypeEnum.PAYPAL]: 'PayPal',
  [RechargeTypeEnum.APPLEPAY]: 'Apple Pay',
};

export enum CurrencyTypeEnum {
  CNY = 'CNY',
  USD = 'USD',
  GBP = 'GBP',
  EUR = 'EUR',
  HKD = 'HKD',
}

export const CURRENCY_TYPE_TEXT_MAP: Texts<CurrencyTypeEnum> = {
  CNY: '人民币',
  USD: '美元',
  GBP: '英镑',
  EUR: '欧元',
  HKD: '港币',
};

export const CURRENCY_SYMBOL_MAP: Texts<CurrencyTypeEnum> = {
  CNY: '¥',
  USD: '$',
  GBP: '£',
  EUR: '€',
  HKD: 'HK$',
};

/** Symbol of an order's currency, which is CNY if missing; empty for unknown currencies. */
export const currencySymbol = (currency?: string | null) =>
  CURRENCY_SYMBOL_MAP[(currency ?? 'CNY') as 'CNY'] ?? '';

export const CURRENCY_OPTIONS = [
  CurrencyTypeEnum.USD,
  CurrencyTypeEnum.GBP,
  CurrencyTypeEnum.HKD,
].map(value => ({ label: CURRENCY_TYPE_TEXT_MAP[value], value }));

export enum RechargeStatusEnum {
  WAIT_PAY = 0,
  PAYING = 1,
  SUCCESS = 2,
  FAIL = 3,
  RECHARGEING = 4,
  RECHARGE_SUCCESS = 5,
  WAIT_REVIEW = 6,
  RECHARGE_FAIL = 7,
  TIMEOUT_CLOSED = 8,
  CANCELLED = 9,
  TIMEOUT_UNPAID = 10,
}

/** Translates keys on each access, so that the texts follow the language. Chinese texts stay as they are. */
const translated = <Code extends number>(table: Record<Code, string>) => {
  const texts = {} as Texts<Code>;
  for (const [code, text] of Object.entries<string>(table)) {
    Object.defineProperty(texts, code, { enumerable: true, get: () => i18n.text(text) });
  }
  return texts;
};

export const RECHARGE_STATUS_TEXT_MAP = translated<RechargeStatusEnum>({
  [RechargeStatusEnum.WAIT_PAY]: 'common:terminology.pendingTransfer',
  [RechargeStatusEnum.PAYING]: 'common:terminology.ongoingTransfer',
  [RechargeStatusEnum.SUCCESS]: 'payment:recharge.paySuccess',
  [RechargeStatusEnum.FAIL]: 'payment:recharge.payFailed',
  [RechargeStatusEnum.RECHARGEING]: 'common:terminology.ongoingBuy',
  [RechargeStatusEnum.RECHARGE_SUCCESS]: 'payment:rechargeList.status.success',
  [RechargeStatusEnum.WAIT_REVIEW]: '待审核-批发商的特殊状态',
  [RechargeStatusEnum.RECHARGE_FAIL]: 'payment:rechargeList.status.failed',
  [RechargeStatusEnum.TIMEOUT_CLOSED]: '超时关闭',
  [RechargeStatusEnum.CANCELLED]: '已取消',
  [RechargeStatusEnum.TIMEOUT_UNPAID]: 'common:terminology.unpaidTimeout',
});
