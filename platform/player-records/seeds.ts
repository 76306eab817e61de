import type { RoundComplaint } from '@/features/game/records/api';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '../base/durations';
import type { World } from '../base/world';
import { startOfWeek, weekOf } from './periods';
import { mainGame, METRICS, overallScore, POW, type GameRound, type Payment } from './rounds';

const WEEK_MS = 7 * DAY_MS;

/** Time of the weekly lottery, after the start of the following week. */
const DRAW_MS = 10 * HOUR_MS;

/**
 * Play frequency of the first account for each game: since when, how often and when last, in days.
 */
const HABITS = [
  { code: 'VURL', days: 92, every: 1.6, last: 0.06, ticket: 15 },
  { code: 'ZFY', days: 60, every: 4.3, last: 1.1, ticket: 8 },
  { code: 'YQF', days: 26, every: 6.1, last: 5.2, ticket: 5 },
];

const ITEMS = [
  { name: ['延时卡', 'Extra time'], price: 6 },
  { name: ['双倍卡', 'Double'], price: 18 },
  { name: ['护盾', 'Shield'], price: 12.5 },
] as const;

const PRIZES = [['新星奖', 'Rising star'], undefined, ['金猫头鹰奖杯', 'Golden owl']] as const;

/** Invalid rounds of the main game, by index from the newest, with their appeals if any. */
const APPEALS: Readonly<Record<number, RoundComplaint | null>> = {
  1: null,
  3: { status: 1, refundStatus: 0 },
  6: { status: 3, refundStatus: 2, reason: '对局数据中断' },
  9: { status: 3, refundStatus: 3, reason: '服务器断线，数据不完整' },
  14: { status: 4, refundStatus: 0, reason: '连续 3 分钟无操作' },
  19: { status: 3, refundStatus: 4, reason: '项目账户余额不足' },
  23: null,
};

/** Pseudorandom number from 0 to 1, derived from a seed. */
const random = (seed: number) => {
  const value = Math.sin(seed * 12.9898) * 43_758.5453;
  return value - Math.floor(value);
};

const startsOf = (world: World, habit: (typeof HABITS)[number], accountId: string) => {
  const now = world.clock.now();
  const starts = [];
  for (let days = habit.last; days < habit.days; days += habit.every) {
    starts.push(now - (days + random(days) * 0.3) * DAY_MS);
  }
  if (habit.code !== 'VURL') return starts;
  // add a round for each game payment in the ledger
  const paid = world.ledger
    .of(accountId)
    .filter(({ type }) => type === 'gameConsumption')
    .map(({ time }) => time - 4 * MINUTE_MS);
  return [...starts, ...paid].sort((one, other) => other - one);
};

const seedRounds = (world: World, accountId: string) => {
  for (const habit of HABITS) {
    const game = world.games.find(({ gameCode }) => gameCode === habit.code);
    const metrics = METRICS[habit.code] ?? [];
    if (!game) continue;
    const starts = startsOf(world, habit, accountId);
    const isMain = game === mainGame(world);
    starts.forEach((start, index) => {
      const number = starts.length - index;
      const randomFor = (detail: number) => random(number * 31 + detail * 7 + habit.ticket);
      const end = start + (8 + Math.floor(randomFor(1) * 14)) * MINUTE_MS;
      const scores = metrics.map((_, metric) =>
        Number((38 + randomFor(10 + metric) * 60).toFixed(1)),
      );
      const complaint = isMain ? APPEALS[index] : undefined;
      const isInvalid = complaint !== undefined;

      const ticket = { kind: 'ticket', name: ['标准场门票', 'Standard ticket'] } as const;
      const payments: Payment[] = [
        { ...ticket, id: world.ids.next(), quantity: 1, amount: habit.ticket, asset: POW },
      ];
      const item = ITEMS[Math.floor(randomFor(2) * 4)];
      if (item) {
        const quantity = 1 + Math.floor(randomFor(3) * 3);
        payments.push({
          id: world.ids.next(),
          kind: 'item',
          name: item.name,
          quantity,
          amount: item.price * quantity,
          asset: POW,
        });
      }

      // several shares can have the same time, as other players sometimes buy simultaneously
      const share = Number((1 + randomFor(4) * 9).toFixed(2));
      const time = start + 5 * MINUTE_MS;
      const shares = Math.floor(randomFor(5) * 3);
      const round: GameRound = {
        id: world.ids.next(),
        accountId,
        gameId: game.id,
        number,
        start,
        end,
        payments,
        earnings: isInvalid ? [] : Array.from({ length: shares }, () => ({ time, amount: share })),
        scores,
        rank: 1 + Math.floor(randomFor(6) * 9),
        points: isInvalid ? 0 : Math.round(overallScore(scores, metrics) * 2),
        isInvalid,
        complaint: complaint ?? undefined,
      };
      world.gameRounds.push(round);
    });
  }
  world.gameRounds.sort((one, other) => other.start - one.start);
};

/** Prizes of the last weeks, including the latest, with a gap every fourth week. */
const seedPrizes = (world: World, accountId: string) => {
  const gameId = mainGame(world)?.id ?? '';
  const now = world.clock.now();
  const thisWeek = startOfWeek(now);
  const latest = thisWeek + DRAW_MS <= now ? thisWeek : thisWeek - WEEK_MS;
  for (let index = 0; index < 11; index += 1) {
    if (index % 4 === 3) continue;
    const monday = latest - index * WEEK_MS;
    world.weeklyPrizes.push({
      accountId,
      gameId,
      week: weekOf(monday - WEEK_MS),
      time: monday + DRAW_MS,
      amount: [88, 20, 50][index % 3] ?? 0,
      prize: PRIZES[index % 3],
    });
  }
};

/** Game records of the first account over three months. */
export const seedPlayerRecords = (world: World) => {
  const accountId = world.accounts.all[0]?.id ?? '';
  seedRounds(world, accountId);
  // the main game requires a check-in to the event
  world.activity.checkedIn.add(accountId);
  seedPrizes(world, accountId);
};
