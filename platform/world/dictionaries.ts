import { BUSINESS_TYPES } from './ledger';

type Colour = 'warning' | 'success' | 'danger' | 'primary' | 'info';

type Entry = readonly [value: number, zh: string, en: string, colour?: Colour];

const FEEDBACK_TYPES: readonly Entry[] = [
  [1, '功能异常', 'Something is broken'],
  [2, '账户与资产', 'Account and assets'],
  [3, '交易与流通', 'Trading and transfers'],
  [4, '产品建议', 'Suggestion'],
  [5, '其他', 'Other'],
];

/** The code lists of the platform. Their values are the status codes of its records. */
export const DICTIONARIES: Readonly<Record<string, readonly Entry[]>> = {
  BUSINESS_TYPE: Object.values(BUSINESS_TYPES),
  POW_BUSINESS_TYPE: Object.values(BUSINESS_TYPES),
  USER_FEEDBACK_TYPES: FEEDBACK_TYPES,
  USER_FEEDBACK_TYPES_EN: FEEDBACK_TYPES.map(([value, , en]) => [value, en, en]),
  RECHARGE_STATUS: [
    [0, '待支付', 'To be paid', 'warning'],
    [1, '支付中', 'Paying', 'primary'],
    [2, '支付成功', 'Paid', 'success'],
    [3, '支付失败', 'Payment failed', 'danger'],
    [4, '到账中', 'Being credited', 'primary'],
    [5, '买入成功', 'Completed', 'success'],
    [6, '待审核', 'In review', 'warning'],
    [7, '买入失败', 'Failed', 'danger'],
    [8, '超时关闭', 'Closed after time-out', 'info'],
    [9, '已取消', 'Cancelled', 'info'],
    [10, '超时未支付', 'Not paid in time', 'info'],
  ],
  WITHDRAW_AUDIT_STATUS: [
    [0, '待审核', 'In review', 'warning'],
    [1, '审核通过', 'Approved', 'primary'],
    [2, '已驳回', 'Rejected', 'danger'],
    [3, '已到账', 'Paid out', 'success'],
    [4, '打款失败', 'Payout failed', 'danger'],
    [5, '打款中', 'Payout under way', 'primary'],
  ],
};
