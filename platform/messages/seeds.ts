import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { departureControls } from '../departure/controls';
import { ask } from '../projects/proposals';

/** Age and type of general notices. */
const NOTICES: readonly (readonly [daysAgo: number, type: number])[] = [
  [0.05, 3],
  [0.6, 63],
  [1.4, 9],
  [2.2, 7],
  [4, 10],
  [6, 11],
  [44, 7],
  [60, 5],
  [71, 54],
  [72, 55],
];

const UNREAD_DAYS = 3;

/** Questions to project members: project id, kind, age, answer (if any) and message type. */
const QUESTIONS = [
  ['104', 'join', 0.15, undefined, 1],
  ['105', 'join', 9, 6, 1],
  ['106', 'join', 20, 7, 1],
  ['106', 'join', 40, undefined, 1],
  ['101', 'issue', 0.4, undefined, 2],
  ['102', 'issue', 12, 2, 2],
  ['103', 'issue', 25, 3, 2],
  ['102', 'issue', 48, undefined, 2],
  ['103', 'debt', 0.8, undefined, 34],
  ['101', 'debt', 3, undefined, 49],
  ['101', 'debt', 16, 2, 35],
  ['102', 'debt', 28, 3, 38],
  ['103', 'debt', 52, undefined, 39],
] as const;

/** Payment requests of a wholesaler: age, amount and status. */
const COLLECTIONS = [
  [0.25, 150, 0],
  [8, 320, 1],
  [19, 90, 2],
  [36, 75, 3],
] as const;

const seedFirst = (world: World, accountId: string, now: number) => {
  const ago = (days: number) => ({ time: now - days * DAY_MS, isRead: days > UNREAD_DAYS });
  NOTICES.forEach(([days, type]) => world.messages.push({ accountId, type, ...ago(days) }));
  QUESTIONS.forEach(([projectId, kind, days, answer, type], index) =>
    ask(world, accountId, {
      ...{ projectId, kind, answer, type, time: ago(days).time },
      pow: 20 + 10 * index,
      price: 60 + 15 * index,
    }),
  );
  COLLECTIONS.forEach(([days, amount, status]) => {
    const id = world.ids.next();
    world.paymentOrders.push({ id, accountId, amount, status });
    world.messages.push({ accountId, type: 15, businessId: id, ...ago(days) });
  });

  // earlier votes: for, against and missed
  const at = (status: number) => world.roadmaps.find(roadmap => roadmap.status === status);
  const past = [
    [at(5), 42, 0],
    [at(6), 42, 0, 0],
    [at(8), 42, 0],
    [at(17), 43, 1, 1],
    [at(12), 43, 1],
    [at(12), 45, 2, 1],
    [at(15), 47, 3, 1],
    [at(10), 44],
    [at(12), 46],
    [at(13), 48],
    [at(15), 48],
    [at(13), 50],
    [at(15), 50],
  ] as const;
  past.forEach(([roadmap, type, poll, ballot], index) => {
    if (!roadmap) return;
    if (ballot !== undefined) roadmap.polls[poll].ballots.set(accountId, ballot);
    world.messages.push({ accountId, type, businessId: roadmap.id, ...ago(2.5 + 3 * index) });
  });
};

/** Messages of several months, with every type and status for the first account. */
export const seedMessages = (world: World) => {
  const { accounts, clock, institutionalTransfers, messages, transfers } = world;
  const now = clock.now();
  const isRead = (time: number) => now - time > UNREAD_DAYS * DAY_MS;
  transfers.forEach(({ toId: accountId, id: businessId, time }) =>
    messages.push({ accountId, type: 18, businessId, time, isRead: isRead(time) }),
  );
  institutionalTransfers.forEach(({ accountId, id: businessId, createTime }) => {
    const time = Date.parse(`${createTime.replace(' ', 'T')}+08:00`);
    messages.push({ accountId, type: 14, businessId, time, isRead: isRead(time) });
  });
  accounts.all.forEach((account, index) => {
    const { id: accountId, payPassword } = account;
    const time = now - 90 * DAY_MS;
    messages.push({ accountId, type: 4, time, isRead: payPassword !== '' });
    if (index === 0) seedFirst(world, accountId, now);
    if (index === 2) {
      departureControls(world).offerMigration(accountId);
      messages.push({ accountId, type: 55, businessId: account.migration?.id });
    }
  });
};
