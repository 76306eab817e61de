/*
 * Starts and ends rounds of the main game by changing the shared world. An end time of Infinity
 * marks a running round; ending it sets the scores, from which rank and points follow.
 */
import type { World } from '../base/world';
import { mainGame, METRICS, overallScore, type GameRound } from './rounds';

const metricsOf = (world: World) => METRICS[mainGame(world)?.gameCode ?? ''] ?? [];

const toScore = (value: number) => Math.min(100, Math.max(0, Number(value.toFixed(1))));

/** Starts a round of the main game. */
export const beginRound = (world: World, accountId: string): GameRound => {
  const gameId = mainGame(world)?.id ?? '';
  // The first match is the player's latest round, because new rounds are put at the front.
  const latest = world.gameRounds.find(
    round => round.accountId === accountId && round.gameId === gameId,
  );
  const round: GameRound = {
    id: world.ids.next(),
    accountId,
    gameId,
    number: (latest?.number ?? 0) + 1,
    start: world.clock.now(),
    end: Infinity,
    payments: [],
    earnings: [],
    scores: metricsOf(world).map(() => 0),
    rank: 9,
    points: 0,
    isInvalid: false,
  };
  world.gameRounds.unshift(round);
  return round;
};

/** Ends a round and derives its scores from the profit in percent. */
export const endRound = (world: World, round: GameRound, profit: number) => {
  // A second call leaves a finished round as it is.
  if (round.end !== Infinity) return;
  const metrics = metricsOf(world);
  round.end = world.clock.now();
  // A profit of 10 gives 90, 86 and 82 for the first three metrics; later metrics react less to
  // profit.
  round.scores = metrics.map((_, index) => toScore(60 + profit * (3 - index * 0.3) - index));
  const score = overallScore(round.scores, metrics);
  // An overall score of 65 gives rank 4 and 130 points.
  round.rank = Math.max(1, Math.round(10 - score / 10));
  round.points = Math.round(score * 2);
};
