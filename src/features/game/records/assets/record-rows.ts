import { toNumber } from '@/core/formats/numbers';
import type { InvestAsset } from '../api';

/** Of a round that the player has paid into. */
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
  /** The day as it is shown; empty when it is not known. */
  date: string;
  title: string;
  subtitle: string;
  /** None for spending, which has `investAssets`. */
  amount?: number;
  unit: string;
  /** Negative amounts. */
  investAssets?: InvestAsset[];
  type: 'ticket' | 'instantPurchase' | 'weeklyLottery' | 'score';
  round?: RecordRound;
};

/** The header of one day. */
export type RecordSectionRow = {
  id: string;
  kind: 'section';
  date: string;
  /** None where a record of the day has no amount. It adds up different units. */
  total?: number;
  unit: string;
  investAssets?: InvestAsset[];
};

export type RecordItemRow = { id: string; kind: 'record'; record: GameAssetRecord };

export type RecordListRow = RecordSectionRow | RecordItemRow;

/** What a day cost, asset by asset; nothing unless every record of the day says what it cost. */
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

/** The records of one page by day, each day under its header. */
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
