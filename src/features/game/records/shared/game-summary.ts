import { toNumber } from '@/core/formats/numbers';
import type { RouteParams } from '@/core/navigation/routes';
import type { GamePlayerOverview } from '../api';

/** Name and totals of a game, shown at the top of its screens. */
export type GameSummary = {
  id: string;
  name: string;
  icon?: string;
  cumulativePoints: number;
  cumulativeIncome: number;
  weeklyPoints: number;
};

/** Summary from the route parameters, shown until the overview has loaded. */
export const summaryOfRoute = (
  params: Partial<RouteParams['GameParticipationDetail']>,
): GameSummary => ({
  id: String(params.id ?? ''),
  name: params.name || '-',
  icon: params.icon,
  cumulativePoints: toNumber(params.cumulativePoints),
  cumulativeIncome: toNumber(params.cumulativeIncome),
  weeklyPoints: toNumber(params.weeklyPoints),
});

export const summaryOfGame = (overview: GamePlayerOverview): GameSummary => ({
  id: String(overview.gameId),
  name: overview.gameName || '-',
  icon: overview.avatar || undefined,
  cumulativePoints: toNumber(overview.cumulativePoints),
  cumulativeIncome: toNumber(overview.cumulativeIncome),
  weeklyPoints: toNumber(overview.weeklyPoints),
});
