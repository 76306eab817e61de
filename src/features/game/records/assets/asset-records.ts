import { toNumber } from '@/core/formats/numbers';
import type { Lookup } from '@/localisation/keys';
import type {
  GameIncomeRecord,
  GamePointRecord,
  PlayerRoundRecord,
  WeeklyDrawResult,
} from '../api';
import { POINTS, POW } from '../shared/amounts';
import { formatServerTime } from '../shared/times';
import type { GameAssetRecord } from './record-rows';

type Words = { t: Lookup<'game'>; gameName: string };

const magnitude = (value: Parameters<typeof toNumber>[0]) => Math.abs(toNumber(value));

const joined = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' · ');

const dayOf = ({ t }: Words, time: string | null | undefined) =>
  formatServerTime(time, t('participationDetail.record.dateFormat'));

const clockOf = (time: string | null | undefined) => formatServerTime(time, 'HH:mm');

/** List record for the spending of a round. */
export const spendingRecord = (record: PlayerRoundRecord, words: Words): GameAssetRecord => {
  const time = record.startTime || record.endTime;
  const investCount = toNumber(record.investCount);
  return {
    id: String(record.roundId),
    date: dayOf(words, time),
    title: record.roundNo || record.roundName || words.gameName,
    subtitle: joined(
      clockOf(time),
      words.t('participationDetail.invest.count', { count: investCount }),
    ),
    unit: '',
    investAssets: record.investAssets?.filter(Boolean).map(({ assetCode, amount }) => ({
      assetCode,
      amount: -magnitude(amount),
    })),
    type: 'ticket',
    round: {
      roundId: String(record.roundId),
      investCount,
      invalidPlayer: record.invalidPlayer === true,
      complaintStatus: record.complaint?.status,
      refundStatus: record.complaint?.refundStatus,
    },
  };
};

const LOTTERY = 'WEEKLY_LOTTERY';

const incomeTitle = ({ type, prizeName }: GameIncomeRecord, { t, gameName }: Words) => {
  if (type !== LOTTERY) {
    return `${t('participationDetail.recordTypes.instantPurchase')} - ${gameName}`;
  }
  return prizeName
    ? t('participationDetail.weeklyLotteryTitleWithPrize', { gameName, prizeName })
    : t('participationDetail.weeklyLotteryTitle', { gameName });
};

/**
 * List records for earnings. Earnings have no ID, and several can share a timestamp, so the ID is built from
 * all their values, plus a counter for identical records.
 */
export const incomeRecords = (
  records: readonly GameIncomeRecord[],
  words: Words,
): GameAssetRecord[] => {
  const known = new Map<string, number>();
  return records.map(record => {
    const { type, roundId, roundNo, weekKey, createTime, amount, prizeName } = record;
    const unit = record.assetCode || POW;
    const values = [type, roundId, weekKey, createTime, amount, unit, prizeName].filter(
      part => part !== undefined && part !== null && part !== '',
    );
    const name = values.join('-');
    const count = (known.get(name) ?? 0) + 1;
    known.set(name, count);
    const isLottery = type === LOTTERY;
    return {
      id: count > 1 ? `${name}-#${count}` : name,
      date: dayOf(words, createTime),
      title: incomeTitle(record, words),
      subtitle: joined(isLottery ? words.gameName : roundNo, clockOf(createTime)),
      amount: magnitude(amount),
      unit,
      type: isLottery ? 'weeklyLottery' : 'instantPurchase',
    };
  });
};

export const pointsRecord = (record: GamePointRecord, words: Words): GameAssetRecord => {
  const { t, gameName } = words;
  const { rank } = record;
  return {
    id: String(record.id),
    date: dayOf(words, record.createTime),
    title: t('participationDetail.record.pointsEarned', { gameName }),
    subtitle: joined(
      rank === undefined || rank === null ? '' : t('participationDetail.record.level', { rank }),
      record.roundNo || record.roundName,
      clockOf(record.createTime),
    ),
    amount: magnitude(record.points),
    unit: POINTS,
    type: 'score',
  };
};

/** Result of the weekly draw. If it has no amount, the amount of the prize record is used. */
export const completeDraw = (
  draw: WeeklyDrawResult | null | undefined,
  records: readonly GameIncomeRecord[],
): WeeklyDrawResult | undefined => {
  if (!draw) return undefined;
  const prize = records.find(
    ({ type, weekKey }) => type === LOTTERY && (!draw.weekKey || weekKey === draw.weekKey),
  );
  return {
    ...draw,
    amount: draw.playerReward ?? draw.amount ?? prize?.amount,
    assetCode: draw.assetCode || prize?.assetCode,
  };
};
