/*
 * Fills the world with sample pools, one for each row whose code belongs to a known project. Ages
 * in days become times before the current clock, recharges go in before tasks, and the finished
 * pool is stored under the project's id. Finished tasks are cut out of one total, while running
 * tasks have their costs listed. Project transfers from the ledger join the first project's pool
 * at the end, so projects, accounts and ledger entries must be in the world beforehand.
 */
import { DAY_MS } from '../../base/durations';
import type { World } from '../../base/world';
import { amount, type Amount } from '../../ledger/amounts';
import { QEL } from '../../ledger/ledger';
import { Pool, RECHARGE, TASK, type Person, type Recharge, type Task } from './pool';

/** Other people who recharge pools. The last one has no nickname. */
const PEOPLE: readonly Person[] = [
  '林知远',
  '苏晚晴',
  'Daniel Koh',
  '何北辰',
  '长三角推理加速节点运营联合体',
  '许念',
  'Aisha Rahman',
  '顾行舟',
  '',
].map((nickname, index) => ({ id: `19354801276503520${String(10 + index * 7)}`, nickname }));

/**
 * Ages may be fractions of a day: 0.1 is 2.4 hours ago. The person is an index into PEOPLE, and a
 * row without a kind is an ordinary finished recharge.
 */
type RechargeRow = readonly [
  daysAgo: number,
  person: number,
  quantity: number,
  kind?: 'investment' | 'failed' | 'pending',
];

/**
 * The figures decide which state a pool shows. LUMA receives 5,920, spends 5,300 on finished tasks
 * and has 107.5 running, which leaves 512.5 against a threshold of 1,000. HAIY receives 2,000 and
 * spends 2,086.4, so it owes 86.4.
 */
type Row = {
  code: string;
  threshold: number;
  /** Recharges, oldest first. */
  recharges: readonly RechargeRow[];
  /** Number of finished tasks, their total cost, and the age of the first one in days. */
  tasks: readonly [count: number, total: number, days: number];
  /** Costs of the running tasks. */
  running: readonly number[];
};

/**
 * Pools with a long queue, with a low balance, with debts, with a single recharge, and two unused
 * ones.
 */
const ROWS: readonly Row[] = [
  {
    code: 'ZHIX',
    threshold: 3_000,
    recharges: [
      [228, 0, 1_200],
      [214, 3, 800],
      [197, 1, 2_400],
      [181, 5, 650],
      [166, 2, 1_500],
      [150, 6, 900],
      [139, 4, 3_000, 'investment'],
      [121, 0, 1_100],
      [108, 7, 480],
      [96, 1, 2_200],
      [84, 2, 1_800],
      [77, 3, 520],
      [62, 5, 2_600],
      [51, 8, 350],
      [45, 6, 500, 'failed'],
      [33, 0, 1_250.5],
      [26, 6, 760],
      [19, 4, 3_200, 'investment'],
      [12, 7, 90],
      [6, 2, 1_480],
      [1.5, 3, 640],
      [0.1, 1, 300, 'pending'],
    ],
    tasks: [44, 14_950, 222],
    running: [86.4, 120, 42.75, 64, 18.2, 240],
  },
  {
    code: 'LUMA',
    threshold: 1_000,
    recharges: [
      [120, 0, 3_000],
      [70, 1, 1_600],
      [30, 5, 900],
      [8, 2, 420],
    ],
    tasks: [16, 5_300, 110],
    running: [75, 32.5],
  },
  {
    code: 'HAIY',
    threshold: 500,
    recharges: [
      [90, 3, 1_200],
      [40, 6, 800],
    ],
    tasks: [9, 2_086.4, 80],
    running: [],
  },
  {
    code: 'FENG',
    threshold: 1_000,
    recharges: [[15, 4, 5_000]],
    tasks: [5, 1_300, 12],
    running: [60],
  },
  { code: 'YUNS', threshold: 200, recharges: [], tasks: [0, 0, 0], running: [] },
  { code: 'MOXI', threshold: 0, recharges: [], tasks: [0, 0, 0], running: [] },
];

/** Splits an amount into different parts with two decimals. */
const split = (total: Amount, count: number): Amount[] => {
  // The weights run from 4 to 14 in a mixed order and repeat after eleven parts.
  const weights = Array.from({ length: count }, (_, index) => BigInt(4 + ((index * 7) % 11)));
  const all = weights.reduce((sum, weight) => sum + weight, 0n);
  const cent = amount(0.01);
  // Multiplying before the integer division keeps the precision; dividing by a cent and
  // multiplying again cuts off smaller fractions. With a count of 0 nothing is mapped, so the
  // division by a sum of 0 is not reached.
  const parts = weights.slice(1).map(weight => ((total * weight) / all / cent) * cent);
  // The first weight gets no part of its own: what the others leave comes last and absorbs the
  // rounding, so the parts add up to the total exactly. 1,300 in 5 parts has the weights 4, 11, 7,
  // 14 and 10 and gives 310.86, 197.82, 395.65, 282.60 and 113.07.
  return count ? [...parts, parts.reduce((rest, part) => rest - part, total)] : [];
};

const seedTasks = ({ ids, clock }: World, { tasks: [count, total, days], running }: Row) => {
  const now = clock.now();
  // Takes three ids from the world: for the task, its lock and its write-off. The write-off is
  // dated 0.15 days, or 3.6 hours, after the lock.
  const open = (
    quantity: Amount,
    index: number,
    status: Task['status'],
    daysAgo: number,
  ): Task => ({
    id: ids.next(),
    by: PEOPLE[index % 4] ?? { id: '', nickname: '' },
    amount: quantity,
    status,
    lock: { id: ids.next(), time: now - daysAgo * DAY_MS },
    writeOff: { id: ids.next(), time: now - (daysAgo - 0.15) * DAY_MS },
  });
  // Spreads the tasks evenly from the given age towards today. Five tasks over 12 days are 2.32
  // days apart, so their ages are 12, 9.68, 7.36, 5.04 and 2.72.
  const done = split(amount(total), count).map((quantity, index) =>
    open(quantity, index, TASK.done, days - (index * (days - 0.4)) / count),
  );
  const stages = [TASK.withheld, TASK.verifying, TASK.withheld, TASK.withholding] as const;
  return [
    ...done,
    ...running.map((quantity, index) =>
      open(amount(quantity), index + 1, stages[index % 4] ?? TASK.withheld, 0.3 - index * 0.04),
    ),
  ];
};

/** Project transfers in the ledger, as recharges of the first project's pool. */
const ownRecharges = ({ ledger, accounts }: World): Recharge[] =>
  ledger.entries
    .filter(({ type, asset }) => type === 'projectTransfer' && asset === QEL)
    .flatMap(({ accountId, businessId, change, time }) => {
      // Entries of unknown accounts are dropped by returning an empty list. A payment lowers the
      // payer's balance, so its change of -120 becomes a recharge of 120.
      const by = accounts.byId(accountId);
      return by
        ? [{ id: businessId, by, amount: -change, kind: 1, status: RECHARGE.done, time }]
        : [];
    });

/**
 * An investment counts as finished and differs from an ordinary recharge in its kind, 2 instead of
 * 1.
 */
const STATUS = { investment: RECHARGE.done, failed: RECHARGE.failed, pending: RECHARGE.pending };

export const seedPools = (world: World) => {
  const { projects, pools, ids, clock } = world;
  const now = clock.now();
  for (const row of ROWS) {
    const pool = new Pool(amount(row.threshold));
    pool.recharges.push(
      ...row.recharges.map(([daysAgo, person, quantity, kind]): Recharge => ({
        id: ids.next(),
        by: PEOPLE[person] ?? { id: '', nickname: '' },
        amount: amount(quantity),
        kind: kind === 'investment' ? 2 : 1,
        status: kind ? STATUS[kind] : RECHARGE.done,
        time: now - daysAgo * DAY_MS,
      })),
    );
    pool.tasks.push(...seedTasks(world, row));
    // Rows are matched by code, not by position; a row without a project leaves no pool behind.
    const project = projects.find(({ code }) => code === row.code);
    if (project) pools.set(project.id, pool);
  }
  pools.get(projects[0]?.id ?? '')?.recharges.push(...ownRecharges(world));
};
