import type { Amount } from '@/core/formats/numbers';
import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

type Id = string | number;

// ─── Played games

export type ParticipationPeriod = 'TODAY' | 'WEEK' | 'MONTH' | 'ALL';

export type GameParticipationRecord = {
  gameId: Id;
  gameName?: string | null;
  /** Path of the icon in the file service. */
  avatar?: string | null;
  /** Label of the player's current round. */
  roundNo?: string | null;
  remainingRounds?: Amount;
  cumulativePoints?: Amount;
  cumulativeIncome?: Amount;
  weeklyPoints?: Amount;
};

export type ParticipationSummary = {
  /** In PoW. */
  cumulativeIncome: Amount;
  participationCount: Amount;
  inProgressCount: Amount;
};

export const getGamePlayerParticipationPage = (
  query: PageQuery & { period: ParticipationPeriod },
) =>
  result(
    request.post<
      PageResult<GameParticipationRecord> & { summary?: Partial<ParticipationSummary> | null }
    >('/game/player/participation/page', query),
  );

export type GamePlayerOverview = Pick<
  GameParticipationRecord,
  'gameId' | 'gameName' | 'avatar' | 'cumulativePoints' | 'cumulativeIncome' | 'weeklyPoints'
>;

export const getGamePlayerGameOverview = (gameId: string) =>
  result(request.get<GamePlayerOverview>(path`/game/player/game/overview/${gameId}`));

// ─── Spending per round

export type RecordPeriod = Exclude<ParticipationPeriod, 'TODAY'>;

type GameQuery = PageQuery & { gameId: string };

export type InvestAsset = { assetCode: string; amount: Amount };

/** Player's appeal for a refund of a round. */
export type RoundComplaint = {
  /** 1 and 2: in progress, 3: approved, 4: rejected. */
  status?: number | null;
  /** 0: none yet, 1: pending, 2: in progress, 3: refunded, 4: failed. */
  refundStatus?: number | null;
  /** Reason for the decision. */
  reason?: string | null;
};

type RoundTimes = { startTime?: string | null; endTime?: string | null };
type RoundNames = { roundNo?: string | null; roundName?: string | null };

export type PlayerRoundRecord = RoundTimes &
  RoundNames & {
    roundId: Id;
    /** Number of payments. */
    investCount?: Amount;
    investAssets?: InvestAsset[] | null;
    /** The platform considers the player's data of this round invalid. */
    invalidPlayer?: boolean | null;
    complaint?: RoundComplaint | null;
  };

export const getGamePlayerRoundPage = (query: GameQuery & { period: RecordPeriod }) =>
  result(request.post<PageResult<PlayerRoundRecord>>('/game/player/round/page', query));

export type RoundInvestItem = {
  id: Id;
  /** 1: ticket, 2: item. */
  investType: number;
  itemName?: string | null;
  investTypeDesc?: string | null;
  quantity?: Amount;
  /** Total for the whole quantity. */
  amount?: Amount;
  assetCode?: string | null;
};

export type RoundInvestDetail = Omit<PlayerRoundRecord, 'roundId' | 'investAssets'> & {
  totalInvestAmount?: Amount;
  details?: RoundInvestItem[] | null;
};

export const getGamePlayerRoundInvest = (roundId: string, quiet?: Quiet) =>
  result(
    request.get<RoundInvestDetail>(path`/game/player/round/${roundId}/invest`, undefined, quiet),
  );

export const submitGameComplaint = (
  complaint: { roundId: string; reason: string },
  quiet?: Quiet,
) => result(request.post('/game/complaint/submit', complaint, quiet));

// ─── Earnings and points

export type IncomeType = 'INSTANT_PURCHASE_FEE' | 'WEEKLY_LOTTERY';

export type GameIncomeRecord = {
  type: string;
  roundId?: Id | null;
  roundNo?: string | null;
  /** Identifies the week of the lottery. */
  weekKey?: string | null;
  createTime?: string | null;
  amount?: Amount;
  assetCode?: string | null;
  prizeName?: string | null;
};

export type WeeklyDrawResult = {
  weekKey?: string | null;
  drawn?: boolean | null;
  playerReward?: Amount;
  amount?: Amount;
  assetCode?: string | null;
  prizeName?: string | null;
};

export type GameIncomePage = PageResult<GameIncomeRecord> & {
  latestWeeklyDraw?: WeeklyDrawResult | null;
};

export const getGamePlayerIncomePage = (
  query: GameQuery & { period: RecordPeriod; type: 'ALL' | IncomeType },
) => result(request.post<GameIncomePage>('/game/player/income/page', query));

export type GamePointRecord = RoundNames & {
  id: Id;
  createTime?: string | null;
  points?: Amount;
  rank?: number | null;
};

export const getGamePlayerPointPage = (query: GameQuery & { period: 'ALL' }) =>
  result(request.post<PageResult<GamePointRecord>>('/game/player/point/page', query));

export type PointDay = {
  /** "2026-05-01" */
  date: string;
  points?: Amount;
  completed?: boolean | null;
  today?: boolean | null;
};

export type PointRecentSummary = {
  days?: PointDay[] | null;
  /** Day of the weekly reset, from 1 (Monday) to 7 (Sunday). */
  weeklyPointResetWeekday?: number | null;
  /** "21:30:00" */
  weeklyPointResetClock?: string | null;
};

export const getGamePlayerPointRecentSummary = (gameId: string) =>
  result(request.get<PointRecentSummary>(path`/game/player/point/recent-summary/${gameId}`));

// ─── Metrics of rounds

export type MetricEntry = {
  metricId?: Id | null;
  /** Identifies metrics without an ID. */
  metricKey?: string | null;
  name?: string | null;
  score?: Amount;
  weight?: Amount;
  /** Sort order, ascending. */
  sort?: number | null;
};

type ScoredRound = RoundTimes & {
  roundId: Id;
  roundNo?: string | null;
  /** The player's rank; 1 is the best. */
  rank?: number | null;
  overallScore?: Amount;
};

export type MetricHistoryRecord = ScoredRound & {
  metricsPreview?: MetricEntry[] | null;
  /** Number of all metrics of the round; the preview may have fewer. */
  metricCount?: number | null;
};

export const getGamePlayerMetricHistoryPage = (query: GameQuery) =>
  result(request.post<PageResult<MetricHistoryRecord>>('/game/player/metric/history/page', query));

export type MetricRoundRecord = ScoredRound & {
  gameName?: string | null;
  avatar?: string | null;
  metrics?: MetricEntry[] | null;
};

export const getGamePlayerMetricRound = (roundId: string) =>
  result(request.get<MetricRoundRecord>(path`/game/player/metric/round/${roundId}`));

// ─── Endpoints without a screen so far

export const getGamePlayerInvestPage = (body: object) =>
  result(request.post('/game/player/invest/page', body));

export const saveGameRound = (body: object) => result(request.post('/game/round/save', body));

export const getGameInfo = (id: string) => result(request.get(path`/game/round/game-info/${id}`));

export const gameAssetAllocate = (body: object, sessionToken: string) =>
  result(
    request.post('/game/session/asset/allocate', body, {
      headers: { 'X-Session-Token': sessionToken },
    }),
  );
