import { toNumber } from '@/core/formats/numbers';
import type { InvestAsset } from '../api';

/** Round in which the player has spent something. */
export type RecordRound = {
  roundId: string;
  investCount: number;
  invalidPlayer: boolean;
  complaintStatus?: number | null;
  refundStatus?: number | null;
};

export type GameAssetRecord = {
  /** Unique within its list. */
  id: string;
  /** Formatted date; empty if unknown. */
  date: string;
  title: string;
  subtitle: string;
  /** Undefined for spending, which has `investAssets` instead. */
  amount?: number;
  unit: string;
  /** Negative amounts. */
  investAssets?: InvestAsset[];
  type: 'ticket' | 'instantPurchase' | 'weeklyLottery' | 'score';
  round?: RecordRound;
};

/** Header of a day. */
export type RecordSectionRow = {
  id: string;
  kind: 'section';
  date: string;
  /** Undefined if any record of the day has no amount. Amounts are added regardless of their unit. */
  total?: number;
  unit: string;
  investAssets?: InvestAsset[];
};

export type RecordItemRow = { id: string; kind: 'record'; record: GameAssetRecord };

export type RecordListRow = RecordSectionRow | RecordItemRow;

/** Total spending per asset. Undefined unless all records have their spending. */
const spendingOf = (records: readonly GameAssetRecord[]): InvestAsset[] | undefined => {
  if (!records.some(({ type }) => type === 'ticket')) return undefined;
  if (!records.every(({ investAssets }) => investAssets)) return undefined;
  const sums = new Map<string, number>();
  for (const { assetCode, amount } of records.flatMap(({ investAssets = [] }) => investAssets)) {
    sums.set(assetCode, (sums.get(assetCode) ?? 0) + toNumber(amount));
  }
  if (sums.size === 0) return undefined;
  return [...sums].map(([assetCode, amount]) => ({ assetCode, amount }));
};

const totalOf = (records: readonly GameAssetRecord[]) =>
  records.every(({ amount }) => amount !== undefined)
    ? records.reduce((total, { amount }) => total + toNumber(amount), 0)
    : undefined;

/** Groups the records of a page by day, with a header for each. */
export const buildRecordRows = (records: readonly GameAssetRecord[]): RecordListRow[] => {
  const days = new Map<string, GameAssetRecord[]>();
  for (const record of records) {
    days.set(record.date, [...(days.get(record.date) ?? []), record]);
  }
  return [...days].flatMap(([date, ofDay]): RecordListRow[] => [
    {
      id: `section-${date}`,
      kind: 'section',
      date,
      total: totalOf(ofDay),
      unit: ofDay[0]?.unit ?? '',
      investAssets: spendingOf(ofDay),
    },
    ...ofDay.map((record): RecordItemRow => ({ id: record.id, kind: 'record', record })),
  ]);
};
