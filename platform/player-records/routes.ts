import type {
  GameIncomePage,
  GameIncomeRecord,
  GameParticipationRecord,
  GamePlayerOverview,
  GamePointRecord,
  MetricEntry,
  MetricHistoryRecord,
  MetricRoundRecord,
  ParticipationSummary,
  PlayerRoundRecord,
  PointRecentSummary,
  RoundInvestDetail,
} from '@/features/game/records/api';
import type { GameListItem } from '@/features/game/api';
import type { PageResult } from '@/core/request/pages';
import { gameName } from '../games/catalogue';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { startOfDay, startOfPeriod, startOfWeek } from './periods';
import { METRICS, overallScore, paymentsOf, POW, sumByAsset, type GameRound } from './rounds';

const DAY_MS = 86_400_000;

/** Rounds in a season of a game. */
const ROUNDS_PER_SEASON = 60;

/** Number of metrics on a card of the app. */
const PREVIEW_METRICS = 6;

const money = (amount: number) => Number(amount.toFixed(2));

const sum = (amounts: readonly number[]) => money(amounts.reduce((all, one) => all + one, 0));

const findGame = ({ world }: Call, gameId: string) =>
  world.games.find(({ id }) => id === gameId) ?? refuse('notFound');

const findRound = ({ world, account }: Call, roundId: string) =>
  world.gameRounds.find(({ id, accountId }) => id === roundId && accountId === account.id) ??
  refuse('notFound');

/** Start of the requested period. */
const periodOf = (call: Call) =>
  startOfPeriod(call.text('period'), call.world.clock.now()) ?? refuse('badRequest', 'period');

/** Rounds of the player, newest first. */
const roundsOf = ({ world, account }: Call, gameId?: string) =>
  world.gameRounds.filter(
    round => round.accountId === account.id && (!gameId || round.gameId === gameId),
  );

/** Finished rounds, which have scores. */
const scoredRounds = (call: Call, gameId: string) =>
  roundsOf(call, gameId).filter(({ end }) => end !== Infinity);

const namesOf = ({ isEnglish }: Call, { number }: GameRound) => ({
  roundNo: `R${number}`,
  roundName: isEnglish ? `Round ${number}` : `第${number}轮`,
});

const timesOf = ({ world }: Call, { start, end }: GameRound) => ({
  startTime: world.clock.write(start),
  endTime: end === Infinity ? null : world.clock.write(end),
});

const incomeOf = (call: Call, gameId: string, since: number): GameIncomeRecord[] => {
  const { world, account, isEnglish } = call;
  const shares = roundsOf(call, gameId).flatMap(round =>
    round.earnings.map(({ time, amount }) => ({
      time,
      type: 'INSTANT_PURCHASE_FEE',
      roundId: round.id,
      roundNo: namesOf(call, round).roundNo,
      amount,
    })),
  );
  const prizes = world.weeklyPrizes
    .filter(prize => prize.accountId === account.id && prize.gameId === gameId)
    .map(({ time, week, amount, prize }) => ({
      time,
      type: 'WEEKLY_LOTTERY',
      weekKey: week,
      amount,
      prizeName: prize?.[isEnglish ? 1 : 0],
    }));
  return [...shares, ...prizes]
    .filter(({ time }) => time >= since)
    .sort((one, other) => other.time - one.time)
    .map(({ time, ...record }) => ({
      ...record,
      createTime: world.clock.write(time),
      assetCode: POW,
    }));
};

const overviewOf = (call: Call, game: GameListItem): GamePlayerOverview => {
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

const metricsOf = (call: Call, round: GameRound): MetricEntry[] =>
  (METRICS[findGame(call, round.gameId).gameCode] ?? []).map(({ key, name, weight }, index) => ({
    metricKey: key,
    name: name[call.isEnglish ? 1 : 0],
    score: round.scores[index],
    weight,
    sort: index + 1,
  }));

const scoredRound = (call: Call, round: GameRound) => ({
  roundId: round.id,
  roundNo: namesOf(call, round).roundNo,
  ...timesOf(call, round),
  rank: round.rank,
  overallScore: overallScore(round.scores, METRICS[findGame(call, round.gameId).gameCode] ?? []),
});

/** Page of a list, of which only the requested records are converted. */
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
