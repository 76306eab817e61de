import type { RoundComplaint } from '@/features/game/records/api';
import type { Translated } from '../base/translated';
import type { World } from '../base/world';
import { toNumber } from '../ledger/amounts';

export const POW = 'PoW';

export type Payment = {
  id: string;
  kind: 'ticket' | 'item';
  name: Translated;
  quantity: number;
  /** Total for the whole quantity. */
  amount: number;
  asset: string;
};

type Earning = { time: number; amount: number };

/** Round of a game. */
export type GameRound = {
  id: string;
  accountId: string;
  gameId: string;
  /** Number of the round among the player's rounds of this game. */
  number: number;
  start: number;
  /** Infinity until the round ends. */
  end: number;
  /** Payments in PoW. Payments in QEL are in the ledger. */
  payments: Payment[];
  /** Shares of other players' purchases during the round, in PoW. */
  earnings: Earning[];
  /** Scores from 0 to 100, in the order of the game's metrics. */
  scores: number[];
  rank: number;
  points: number;
  isInvalid: boolean;
  complaint?: RoundComplaint;
};

/** Prize of a player in a weekly lottery. */
export type WeeklyPrize = {
  accountId: string;
  gameId: string;
  week: string;
  time: number;
  amount: number;
  prize?: Translated;
};

type Metric = { key: string; name: Translated; weight: number };

/** Metrics for scoring a round, by game code. */
export const METRICS: Readonly<Record<string, readonly Metric[]>> = {
  VURL: [
    { key: 'return', name: ['收益率', 'Return'], weight: 30 },
    { key: 'drawdown', name: ['最大回撤', 'Drawdown'], weight: 20 },
    { key: 'sharpe', name: ['夏普比率', 'Sharpe ratio'], weight: 15 },
    { key: 'wins', name: ['胜率', 'Win rate'], weight: 15 },
    { key: 'timing', name: ['择时能力', 'Timing'], weight: 10 },
    { key: 'turnover', name: ['换手率', 'Turnover'], weight: 5 },
    { key: 'discipline', name: ['止损纪律执行度', 'Stop-loss discipline'], weight: 5 },
  ],
  ZFY: [
    { key: 'growth', name: ['生长速度', 'Growth'], weight: 40 },
    { key: 'weather', name: ['天气应对', 'Weather'], weight: 25 },
    { key: 'yield', name: ['产量', 'Yield'], weight: 20 },
    { key: 'care', name: ['照料频次', 'Care'], weight: 10 },
    { key: 'variety', name: ['品种多样性', 'Variety'], weight: 5 },
  ],
  YQF: [
    { key: 'luck', name: ['幸运值', 'Luck'], weight: 50 },
    { key: 'combo', name: ['连击', 'Combos'], weight: 30 },
    { key: 'speed', name: ['速度', 'Speed'], weight: 20 },
  ],
};

export const overallScore = (scores: readonly number[], metrics: readonly Metric[]) => {
  const total = metrics.reduce(
    (sum, { weight }, index) => sum + (scores[index] ?? 0) * (weight / 100),
    0,
  );
  return Number(total.toFixed(1));
};

/** The only game whose items are paid in QEL. */
export const mainGame = ({ games }: World) => games.find(({ gameCode }) => gameCode === 'VURL');

/** QEL payments from the ledger between the start of a round and the start of the next one. */
export const paidFromLedger = (world: World, round: GameRound): Payment[] => {
  if (round.gameId !== mainGame(world)?.id) return [];
  const next = world.gameRounds
    .filter(({ accountId, gameId }) => accountId === round.accountId && gameId === round.gameId)
    .map(({ start }) => start)
    .filter(start => start > round.start);
  const end = Math.min(...next);
  return world.ledger
    .of(round.accountId)
    .filter(({ type, time }) => type === 'gameConsumption' && time >= round.start && time < end)
    .map(({ id, asset, change }) => ({
      id,
      kind: 'item',
      name: ['对局道具', 'Items'],
      quantity: 1,
      amount: -toNumber(change),
      asset,
    }));
};

export const paymentsOf = (world: World, round: GameRound) => [
  ...round.payments,
  ...paidFromLedger(world, round),
];

/** Total of the payments for each asset. */
export const sumByAsset = (payments: readonly Payment[]) => {
  const sums = new Map<string, number>();
  for (const { asset, amount } of payments) sums.set(asset, (sums.get(asset) ?? 0) + amount);
  return [...sums].map(([assetCode, amount]) => ({
    assetCode,
    amount: Number(amount.toFixed(2)),
  }));
};
