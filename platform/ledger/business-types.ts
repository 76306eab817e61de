import type { Translated } from '../base/translated';
import type { DictionaryEntry } from '../base/topic';

type Kind = {
  /** Type numbers in the QEL ledger and in the ledger of project products, which differ. */
  qel: number;
  pow?: number;
  names: Translated;
};

/** Types of ledger entries. */
export const BUSINESS_TYPES = {
  purchase: { qel: 0, names: ['算力购买', 'Computing Power Purchase'] },
  redemption: { qel: 1, names: ['算力兑现', 'Computing Power Withdrawal'] },
  transferIn: { qel: 2, pow: 1, names: ['流通转入', 'Circulation Transfer In'] },
  transferOut: { qel: 3, pow: 2, names: ['流通转出', 'Circulation Transfer Out'] },
  gameConsumption: { qel: 6, pow: 3, names: ['游戏消耗', 'Game Consumption'] },
  gameCashback: { qel: 7, pow: 4, names: ['游戏返现', 'Game Cashback'] },
  projectEarnings: { qel: 8, pow: 5, names: ['项目收益', 'Project Earnings'] },
  swap: { qel: 9, pow: 7, names: ['闪兑', 'Quick Swap'] },
  wholesalerTransfer: { qel: 10, pow: 8, names: ['批发商流转', 'Wholesaler Transfer'] },
  wholesalerCrossChain: { qel: 11, pow: 9, names: ['批发商跨链', 'Wholesaler Cross-chain'] },
  wholesalerPurchase: { qel: 12, pow: 10, names: ['批发商买入', 'Wholesaler Buy'] },
  projectTransfer: { qel: 14, names: ['项目流转', 'Project Transfer'] },
  wholesalerReceipt: { qel: 18, names: ['批发商收款', 'Wholesaler Receive'] },
  transfer: { qel: 25, pow: 6, names: ['个人流转', 'Personal Transfer'] },
  toFixed: {
    qel: 40,
    pow: 2,
    names: [
      '划转（流通词元库→固定词元库）',
      'Transfer (Circulating Token Library → Fixed Token Library)',
    ],
  },
  toCirculation: {
    qel: 41,
    pow: 1,
    names: [
      '划转（固定词元库→流通词元库）',
      'Transfer (Fixed Token Library → Circulating Token Library)',
    ],
  },
  exchange: { qel: 50, names: ['算力兑换', 'Card redemption'] },
} as const satisfies Readonly<Record<string, Kind>>;

export type BusinessType = keyof typeof BUSINESS_TYPES;

/**
 * Whether an entry is a transfer between the owner's libraries, which is neither income nor
 * expense.
 */
export const isInternal = (type: BusinessType) => type === 'toFixed' || type === 'toCirculation';

const KINDS: readonly Kind[] = Object.values(BUSINESS_TYPES);

export const QEL_DICTIONARY = KINDS.map(({ qel, names }): DictionaryEntry => [qel, ...names]);

export const POW_DICTIONARY = KINDS.filter(({ qel }) => qel < 40)
  .flatMap(({ pow, names }): DictionaryEntry[] => (pow === undefined ? [] : [[pow, ...names]]))
  .sort(([one], [other]) => one - other);

/** Type number for responses. Product entries without a number of their own count as purchases. */
export const businessNumber = (type: BusinessType, isProduct: boolean) => {
  const kind: Kind = BUSINESS_TYPES[type];
  return isProduct ? (kind.pow ?? 10) : kind.qel;
};
