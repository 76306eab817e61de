/*
 * Converts a player's rounds, earnings and prizes from the world into the records that the app
 * displays. The functions take the call, which supplies the account, the language and the clock,
 * and they read the world without changing it. Lookups by id refuse the call when nothing matches,
 * so the code after them can rely on a result.
 */
import type {
  GameIncomeRecord,
  GamePlayerOverview,
  MetricEntry,
} from '@/features/game/records/api';
import type { GameListItem } from '@/features/game/api';
import { gameName } from '../games/catalogue';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { startOfPeriod, startOfWeek } from './periods';
import { METRICS, overallScore, POW, type GameRound } from './rounds';

/** Number of metrics that the app shows on a card. */
export const PREVIEW_METRICS = 6;

const money = (amount: number) => Number(amount.toFixed(2));

/**
 * Rounds once, after adding, so small fractions still count and 0.1 + 0.2 gives 0.3. An empty list
 * gives 0.
 */
export const sum = (amounts: readonly number[]) =>
  money(amounts.reduce((all, one) => all + one, 0));

export const findGame = ({ world }: Call, gameId: string) =>
  world.games.find(({ id }) => id === gameId) ?? refuse('notFound');

/**
 * A round of another player is refused exactly like an unknown id.
 */
export const findRound = ({ world, account }: Call, roundId: string) =>
  world.gameRounds.find(({ id, accountId }) => id === roundId && accountId === account.id) ??
  refuse('notFound');

/** Start of the requested period. */
export const periodOf = (call: Call) =>
  startOfPeriod(call.text('period'), call.world.clock.now()) ?? refuse('badRequest', 'period');

/** Rounds of the player, newest first. */
export const roundsOf = ({ world, account }: Call, gameId?: string) =>
  world.gameRounds.filter(
    round => round.accountId === account.id && (!gameId || round.gameId === gameId),
  );

/** Finished rounds, which have scores. */
export const scoredRounds = (call: Call, gameId: string) =>
  roundsOf(call, gameId).filter(({ end }) => end !== Infinity);

export const namesOf = ({ isEnglish }: Call, { number }: GameRound) => ({
  roundNo: `R${number}`,
  roundName: isEnglish ? `Round ${number}` : `第${number}轮`,
});

/**
 * A running round ends at Infinity, which is no date that could be written, so its end is null.
 */
export const timesOf = ({ world }: Call, { start, end }: GameRound) => ({
  startTime: world.clock.write(start),
  endTime: end === Infinity ? null : world.clock.write(end),
});

/**
 * Merges two sources of income, newest first. The limit is inclusive, and -Infinity keeps the
 * whole history.
 */
export const incomeOf = (call: Call, gameId: string, since: number): GameIncomeRecord[] => {
  const { world, account, isEnglish } = call;
  // One record for each earning, so a round with three earnings gives three records and a round
  // without earnings gives none.
  const shares = roundsOf(call, gameId).flatMap(round =>
    round.earnings.map(({ time, amount }) => ({
      time,
      type: 'INSTANT_PURCHASE_FEE',
      roundId: round.id,
      roundNo: namesOf(call, round).roundNo,
      amount,
    })),
  );
  // Prizes belong to a week instead of a round. The name is absent when the prize has none.
  const prizes = world.weeklyPrizes
    .filter(prize => prize.accountId === account.id && prize.gameId === gameId)
    .map(({ time, week, amount, prize }) => ({
      time,
      type: 'WEEKLY_LOTTERY',
      weekKey: week,
      amount,
      prizeName: prize?.[isEnglish ? 1 : 0],
    }));
  // Filtering and sorting need the numeric time, so it is replaced by the written form only in the
  // last step.
  return [...shares, ...prizes]
    .filter(({ time }) => time >= since)
    .sort((one, other) => other.time - one.time)
    .map(({ time, ...record }) => ({
      ...record,
      createTime: world.clock.write(time),
      assetCode: POW,
    }));
};

/**
 * Weekly points follow the end of a round: one that began on Sunday and ended on Monday counts
 * fully for the new week. Running rounds pass the comparison too, as Infinity is later than any
 * Monday, but they start with 0 points.
 */
export const overviewOf = (call: Call, game: GameListItem): GamePlayerOverview => {
  const rounds = roundsOf(call, game.id);
  const week = startOfWeek(call.world.clock.now());
  return {
    gameId: game.id,
    gameName: gameName(game, call.isEnglish),
    avatar: game.avatar,
    cumulativePoints: sum(rounds.map(({ points }) => points)),
    cumulativeIncome: sum(incomeOf(call, game.id, -Infinity).map(({ amount }) => Number(amount))),
    weeklyPoints: sum(rounds.filter(({ end }) => end >= week).map(({ points }) => points)),
  };
};

/**
 * Scores are matched to metrics by position, so the order in METRICS must stay the one in which
 * the scores were stored. A game code without metrics gives an empty list.
 */
export const metricsOf = (call: Call, round: GameRound): MetricEntry[] =>
  (METRICS[findGame(call, round.gameId).gameCode] ?? []).map(({ key, name, weight }, index) => ({
    metricKey: key,
    name: name[call.isEnglish ? 1 : 0],
    score: round.scores[index],
    weight,
    sort: index + 1,
  }));

/**
 * The overall score is calculated from the stored scores and the current weights on each call,
 * whereas the rank is the one stored when the round ended.
 */
export const scoredRound = (call: Call, round: GameRound) => ({
  roundId: round.id,
  roundNo: namesOf(call, round).roundNo,
  ...timesOf(call, round),
  rank: round.rank,
  overallScore: overallScore(round.scores, METRICS[findGame(call, round.gameId).gameCode] ?? []),
});

/** Page of a list, of which only the requested records are converted. */
