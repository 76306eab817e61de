import type {
  GameIncomePage,
  GameParticipationRecord,
  GamePlayerOverview,
  GamePointRecord,
  MetricHistoryRecord,
  MetricRoundRecord,
  ParticipationSummary,
  PlayerRoundRecord,
  PointRecentSummary,
  RoundInvestDetail,
} from '@/features/game/records/api';
import type { PageResult } from '@/core/request/pages';
import { DAY_MS } from '../base/durations';
import { gameName } from '../games/catalogue';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { startOfDay } from './periods';
import { paymentsOf, POW, sumByAsset } from './rounds';
import {
  PREVIEW_METRICS,
  findGame,
  findRound,
  incomeOf,
  metricsOf,
  namesOf,
  overviewOf,
  periodOf,
  roundsOf,
  scoredRound,
  scoredRounds,
  sum,
  timesOf,
} from './records';

/** Rounds in a season of a game. */
const ROUNDS_PER_SEASON = 60;

const pageAs = <Item, Row>(call: Call, all: readonly Item[], convert: (item: Item) => Row) => {
  const page = pageOf(call, all);
  return { ...page, records: page.records.map(convert) };
};

export const playerRecordRoutes = ({ get, post }: Api) => {
  post<PageResult<GameParticipationRecord> & { summary: ParticipationSummary }>(
    '/game/player/participation/page',
    call => {
      const since = periodOf(call);
      const rounds = roundsOf(call).filter(({ end }) => end >= since);
      const games = call.world.games.filter(({ id }) => rounds.some(({ gameId }) => gameId === id));
      const income = games.flatMap(({ id }) => incomeOf(call, id, since));
      return {
        ...pageAs(call, games, game => {
          const [latest] = roundsOf(call, game.id);
          const number = latest?.number ?? 0;
          return {
            ...overviewOf(call, game),
            roundNo: latest && namesOf(call, latest).roundName,
            remainingRounds: ROUNDS_PER_SEASON - (number % ROUNDS_PER_SEASON),
          };
        }),
        summary: {
          cumulativeIncome: sum(income.map(({ amount }) => Number(amount))),
          participationCount: rounds.length,
          inProgressCount: rounds.filter(({ end }) => end > call.world.clock.now()).length,
        },
      };
    },
  );
  get<GamePlayerOverview>('/game/player/game/overview/:id', call =>
    overviewOf(call, findGame(call, call.param('id'))),
  );

  post<PageResult<PlayerRoundRecord>>('/game/player/round/page', call => {
    const since = periodOf(call);
    const rounds = roundsOf(call, call.text('gameId')).filter(({ start }) => start >= since);
    return pageAs(call, rounds, round => {
      const payments = paymentsOf(call.world, round);
      return {
        roundId: round.id,
        ...namesOf(call, round),
        ...timesOf(call, round),
        investCount: payments.length,
        investAssets: sumByAsset(payments),
        invalidPlayer: round.isInvalid,
        complaint: round.complaint,
      };
    });
  });
  get<RoundInvestDetail>('/game/player/round/:id/invest', call => {
    const round = findRound(call, call.param('id'));
    const payments = paymentsOf(call.world, round);
    return {
      ...namesOf(call, round),
      ...timesOf(call, round),
      investCount: payments.length,
      totalInvestAmount: sum(payments.map(({ amount }) => amount)),
      invalidPlayer: round.isInvalid,
      complaint: round.complaint,
      details: payments.map(({ id, kind, name, quantity, amount, asset }) => ({
        id,
        investType: kind === 'ticket' ? 1 : 2,
        itemName: name[call.isEnglish ? 1 : 0],
        quantity,
        amount,
        assetCode: asset,
      })),
    };
  });
  post<boolean>('/game/complaint/submit', call => {
    const round = findRound(call, call.text('roundId'));
    if (!call.text('reason')) refuse('badRequest', 'reason');
    if (!round.isInvalid || round.complaint) {
      refuse([
        4101,
        '该轮次不能申诉，或已提交过申诉',
        'This round cannot be appealed, or has been',
      ]);
    }
    round.complaint = { status: 1, refundStatus: 0 };
    return true;
  });

  post<GameIncomePage>('/game/player/income/page', call => {
    const { world, account, isEnglish } = call;
    const gameId = call.text('gameId');
    const type = call.text('type');
    const income = incomeOf(call, gameId, periodOf(call));
    const [draw] = world.weeklyPrizes.filter(
      prize => prize.accountId === account.id && prize.gameId === gameId,
    );
    return {
      ...pageOf(
        call,
        income.filter(record => type === 'ALL' || record.type === type),
      ),
      latestWeeklyDraw: draw && {
        weekKey: draw.week,
        drawn: true,
        playerReward: draw.amount,
        assetCode: POW,
        prizeName: draw.prize?.[isEnglish ? 1 : 0],
      },
    };
  });

  post<PageResult<GamePointRecord>>('/game/player/point/page', call => {
    const scored = roundsOf(call, call.text('gameId')).filter(({ points }) => points > 0);
    return pageAs(call, scored, round => ({
      id: round.id,
      createTime: call.world.clock.write(round.end),
      points: round.points,
      rank: 1 + Math.floor(round.points / 40),
      ...namesOf(call, round),
    }));
  });
  get<PointRecentSummary>('/game/player/point/recent-summary/:id', call => {
    const { clock } = call.world;
    const rounds = roundsOf(call, call.param('id'));
    const today = startOfDay(clock.now());
    return {
      days: Array.from({ length: 7 }, (_, index) => {
        const day = today - (6 - index) * DAY_MS;
        const points = sum(
          rounds.filter(({ end }) => startOfDay(end) === day).map(round => round.points),
        );
        return {
          date: clock.write(day).slice(0, 10),
          points,
          completed: points > 0,
          today: day === today,
        };
      }),
      weeklyPointResetWeekday: 1,
      weeklyPointResetClock: '00:00:00',
    };
  });

  post<PageResult<MetricHistoryRecord>>('/game/player/metric/history/page', call =>
    pageAs(call, scoredRounds(call, call.text('gameId')), round => {
      const metrics = metricsOf(call, round);
      return {
        ...scoredRound(call, round),
        metricsPreview: metrics.slice(0, PREVIEW_METRICS),
        metricCount: metrics.length,
      };
    }),
  );
  get<MetricRoundRecord>('/game/player/metric/round/:id', call => {
    const round = findRound(call, call.param('id'));
    const game = findGame(call, round.gameId);
    return {
      ...scoredRound(call, round),
      gameName: gameName(game, call.isEnglish),
      avatar: game.avatar,
      metrics: metricsOf(call, round),
    };
  });
};
