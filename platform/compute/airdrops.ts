/*
 * Answers questions about airdrops by working out the amounts from their periods at the time of
 * the request. No state records that a period has unlocked: its time is compared with the world's
 * clock, so the same airdrop gives different totals as the clock moves on. Requests see the
 * airdrops of their own account, which are grouped into one record per project, and the overall
 * statistics add up those records. Seeding needs the first account and the projects to exist
 * already.
 */
import type {
  AirdropProjectOption,
  AirdropRecord,
  AirdropStatistics,
  AirdropUnlockPeriod,
} from '@/features/compute/api';
import type { AirdropProjectStatistics } from '@/core/navigation/routes';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount, times, toNumber } from '../ledger/amounts';
import { priceAt } from '../market/pairs';

/**
 * A failed period never counts as unlocked. Its quantity stays in the locked total even after its
 * time has passed.
 */
type Period = { time: number; quantity: number; failed: boolean };

/** Project products given to holders of QEL Plus, which unlock in monthly periods. */
export type Airdrop = {
  id: string;
  accountId: string;
  projectId: string;
  time: number;
  snapshot: number;
  periods: readonly Period[];
};

const MONTH_MS = 30 * DAY_MS;

type Row = readonly [
  project: string,
  daysAgo: number,
  snapshot: number,
  quantity: number,
  periods: number,
  failed?: number,
];

const ROWS: readonly Row[] = [
  ['ZHIX', 3, 12_500, 360, 6],
  ['ZHIX', 64, 11_800.5, 420, 6],
  ['ZHIX', 128, 9_600, 300, 4],
  ['LUMA', 20, 12_200, 2_400, 12],
  ['LUMA', 95, 10_400, 1_800, 6, 1],
  ['HAIY', 42, 11_000, 15_600, 8],
  ['FENG', 71, 10_100, 48.5, 5],
  ['MOXI', 110, 9_850, 1_250_000, 10],
];

/**
 * Rows refer to projects by code, and a row whose project is not in the world is skipped without
 * an error.
 */
export const seedAirdrops = ({ accounts, airdrops, clock, ids, projects }: World) => {
  const [first] = accounts.all;
  if (!first) return;
  ROWS.forEach(([code, daysAgo, snapshot, quantity, periods, failed]) => {
    const project = projects.find(known => known.code === code);
    if (!project) return;
    const time = clock.now() - daysAgo * DAY_MS;
    // The first period is due one month after the airdrop, not at once. The row of 360 in 6
    // periods, 3 days old, gives six periods of 60, the first due in 27 days. The failed column is
    // an index from 0, so 1 marks the second period; without it no period fails.
    airdrops.push({
      ...{ id: ids.next(), accountId: first.id, projectId: project.id, time, snapshot },
      periods: Array.from({ length: periods }, (_, index) => ({
        time: time + (index + 1) * MONTH_MS,
        quantity: Number((quantity / periods).toFixed(4)),
        failed: index === failed,
      })),
    });
  });
};

/**
 * Adding as bigint amounts keeps the rounding errors of decimal fractions from piling up over many
 * periods.
 */
const sum = (periods: readonly Period[]) =>
  toNumber(periods.reduce((total, { quantity }) => total + amount(quantity), 0n));

/**
 * Takes a list so that it serves both a whole project and a single airdrop. For the seeded 1,800
 * LUMA in 6 periods, 95 days old, three periods of 300 are due, but the second failed: 600 is
 * unlocked and 1,200 locked.
 */
const totalsOf = ({ clock }: World, airdrops: readonly Airdrop[]) => {
  const periods = airdrops.flatMap(airdrop => airdrop.periods);
  const unlocked = periods.filter(({ time, failed }) => time <= clock.now() && !failed);
  return { all: sum(periods), unlocked: sum(unlocked), locked: sum(periods) - sum(unlocked) };
};

/**
 * Returns a list of one record, or an empty one for an unknown project, so that flatMap in
 * ownProjects drops it. The account must have an airdrop of the project, because the maximum of no
 * times is -Infinity; ownProjects ensures this by taking the ids from the account's own airdrops.
 */
const projectRecord = (call: Call, projectId: string): AirdropProjectStatistics[] => {
  const { world, isEnglish } = call;
  const project = world.projects.find(({ id }) => id === projectId);
  const own = ownAirdrops(call).filter(airdrop => airdrop.projectId === projectId);
  if (!project) return [];
  // The slash makes the whole code match, not just the beginning of a longer one. A project
  // without a pair is priced at 0, so its estimated value is 0 too.
  const pair = world.pairs.find(({ name }) => name.startsWith(`${project.code}/`));
  const { all, unlocked, locked } = totalsOf(world, own);
  const price = pair ? priceAt(pair, world.clock.now()) : 0n;
  return [
    {
      projectId,
      projectCode: project.code,
      projectName: project.name[isEnglish ? 1 : 0],
      projectDesc: project.intro[isEnglish ? 1 : 0],
      projectIcon: project.icon,
      lastAirdropTime: world.clock.write(Math.max(...own.map(({ time }) => time))),
      totalReceivedPow: all,
      estimatedQelValue: toNumber(times(amount(all), price)),
      totalUnlockedPow: unlocked,
      lockedPow: locked,
    },
  ];
};

const ownAirdrops = ({ world, account }: Call) =>
  world.airdrops.filter(({ accountId }) => accountId === account.id);

/** Projects from which the user has received airdrops, newest first. */
const ownProjects = (call: Call) =>
  [...new Set(ownAirdrops(call).map(({ projectId }) => projectId))].flatMap(id =>
    projectRecord(call, id),
  );

export const airdropRoutes = ({ get, post }: Api) => {
  get('/airdrop/user/statistics', (call): AirdropStatistics => {
    const projects = ownProjects(call);
    const total = (
      name: 'totalReceivedPow' | 'estimatedQelValue' | 'totalUnlockedPow' | 'lockedPow',
    ) => toNumber(projects.reduce((whole, project) => whole + amount(project[name] ?? 0), 0n));
    return {
      projectCount: projects.length,
      totalReceivedPow: total('totalReceivedPow'),
      estimatedQelValue: total('estimatedQelValue'),
      totalUnlockedPow: total('totalUnlockedPow'),
      lockedPow: total('lockedPow'),
    };
  });

  post('/airdrop/user/select/project/page', call => {
    const { projectName } = call.fields;
    // A missing name becomes an empty search, which every project name contains, so the full list
    // is returned. The search runs on the name in the language of the request.
    const search = typeof projectName === 'string' ? projectName.toLowerCase() : '';
    return pageOf<AirdropProjectOption>(
      call,
      ownProjects(call)
        .filter(project => project.projectName.toLowerCase().includes(search))
        .map(({ projectId = '', projectName: name }) => ({
          id: `A${projectId}`,
          projectId,
          projectName: name,
        })),
    );
  });

  post('/airdrop/user/project/statistics/page', call => {
    const { projectId } = call.fields;
    return pageOf(
      call,
      ownProjects(call).filter(project => !projectId || project.projectId === projectId),
    );
  });

  post('/airdrop/user/project/page', call => {
    const projectId = call.text('projectId');
    return pageOf<AirdropRecord>(
      call,
      ownAirdrops(call)
        .filter(airdrop => airdrop.projectId === projectId)
        .map(airdrop => {
          const { all, unlocked, locked } = totalsOf(call.world, [airdrop]);
          return {
            id: airdrop.id,
            airdropTime: call.world.clock.write(airdrop.time),
            snapshotQelPlusAmount: airdrop.snapshot,
            airdropAmount: all,
            unlockAmount: unlocked,
            lockedAmount: locked,
          };
        }),
    );
  });

  post('/airdrop/unlock/detail', (call): AirdropUnlockPeriod[] => {
    const id = call.text('airdropId');
    const { clock } = call.world;
    // Searching only the account's own airdrops means that the id of someone else's airdrop is
    // refused just like an unknown one.
    const airdrop = ownAirdrops(call).find(known => known.id === id) ?? refuse('notFound');
    return airdrop.periods.map(({ time, quantity, failed }, index) => {
      // A period that is not yet due has status 0 even if it is marked as failed; the failure
      // shows as 2 only once its time has come. Only status 1 gets an actual unlock time.
      const isDue = time <= clock.now();
      return {
        periodNo: index + 1,
        status: isDue ? (failed ? 2 : 1) : 0,
        unlockAmount: quantity,
        estimatedUnlockTime: clock.write(time),
        actualUnlockTime: isDue && !failed ? clock.write(time + 42_000) : null,
      };
    });
  });
};
