/*
 * Takes applications for compute power and follows each from pending to its outcome. Applying
 * stores the application and starts its expiry timer; a quote then changes it and sends the user a
 * transfer order. After that the stored status stays at quoted, while the status shown to the user
 * is derived from the order whenever a record is read. Code that reads stored applications
 * directly must keep this difference in mind. Seeding builds on the accounts, enterprises and
 * institutional transfers already in the world.
 */
import type { ComputeApplyEnterprise, ComputeApplyRecord } from '@/features/compute/api';
import { HOUR_MS } from '../base/durations';
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { send } from '../transfers/institutional';

export type Application = ComputeApplyRecord & {
  accountId: string;
  enterpriseId: string;
  /** Transfer order that resulted from the application. */
  orderId?: string;
};

const NOT_CANCELLABLE: RefusalRow = [
  5021,
  '该申请已不可取消',
  'This application can no longer be cancelled',
];

export const STATUS = {
  pending: 0,
  quoted: 1,
  rejected: 2,
  completed: 3,
  cancelled: 4,
  timedOut: 5,
} as const;

/** Time after which an unanswered application expires. */
const TIMEOUT_MS = 3 * 86_400_000;

export const ENTERPRISES: readonly ComputeApplyEnterprise[] = [
  { id: '501', name: '北辰算力科技', exchangeRate: 1.25 },
  { id: '502', name: '云栖算力平台', exchangeRate: '1.18' },
  { id: '503', name: 'Haiyu Compute', exchangeRate: 1.32 },
  { id: '504', name: '长江智算中心', exchangeRate: 1.18 },
  { id: '505', name: '青禾数据合作社', exchangeRate: null },
];

/** Status of a quoted application, by the status of its order. */
const STATUS_BY_ORDER: Readonly<Record<number, number>> = {
  2: STATUS.cancelled,
  4: STATUS.completed,
  5: STATUS.timedOut,
};

/**
 * Removes the internal fields from the answer and lets the order decide the status. A quoted
 * application (1) whose order has status 4 is shown as completed (3). Without an order, or with an
 * order status that is not in the table, the stored status stands.
 */
const toRecord = (world: World, application: Application): ComputeApplyRecord => {
  const { accountId, enterpriseId, orderId, ...record } = application;
  const order = world.institutionalTransfers.find(({ id }) => id === orderId);
  const status = (order && STATUS_BY_ORDER[order.status]) ?? record.status;
  return { ...record, status };
};

/**
 * Changes the stored object in place, so the list and a running timer see the new values. The
 * update time is assigned last and replaces any that the part contains.
 */
export const change = (
  { clock }: World,
  application: Application,
  part: Partial<ComputeApplyRecord>,
) => Object.assign(application, part, { updateTime: clock.write() });

/**
 * Rounds a total to two decimals: 320.5 at a rate of 1.25 is 400.625 and becomes 400.63.
 */
const toCents = (value: number) => Number(value.toFixed(2));

/** Quotes a rate, and sends the user a transfer order of the requested quantity. */
export const quote = (world: World, application: Application, rate?: number) => {
  // Without a rate, the one from the application is accepted. Only the quoted total depends on it;
  // the order is for the requested quantity itself.
  const quoteExchangeRate = rate ?? application.applyExchangeRate;
  const { accountId, applyAmount, enterpriseName } = application;
  change(world, application, {
    status: STATUS.quoted,
    quoteExchangeRate,
    quoteTotalAmount: toCents(applyAmount * quoteExchangeRate),
  });
  application.orderId = send(world, accountId, applyAmount, enterpriseName).id;
};

/** Schedules the expiry of an application. */
export const scheduleTimeout = (world: World, application: Application) =>
  world.due.after(TIMEOUT_MS, () => {
    // The timer is not cancelled when an application is answered or cancelled, so it must check
    // that the application is still pending. Otherwise it would overwrite the outcome.
    if (application.status === STATUS.pending) {
      change(world, application, { status: STATUS.timedOut });
    }
  });

const apply = (call: Call) => {
  const { world, account } = call;
  const enterpriseId = call.text('enterpriseId');
  const enterprise = world.enterprises.find(({ id }) => id === enterpriseId) ?? refuse('notFound');
  const applyAmount = call.number('applyAmount');
  if (applyAmount <= 0) refuse('badRequest', 'applyAmount');
  const application: Application = {
    id: world.ids.next(),
    accountId: account.id,
    enterpriseId,
    status: STATUS.pending,
    applyAmount,
    applyExchangeRate: call.number('exchangeRate'),
    applyTotalAmount: call.number('applyTotalAmount'),
    enterpriseName: enterprise.name ?? '',
    applicantNickname: account.nickname,
    remark: call.text('remark'),
    createTime: world.clock.write(),
  };
  // Newest first is the order the list promises, and the control that quotes or rejects without an
  // id relies on it to pick the newest pending application.
  world.applications.unshift(application);
  scheduleTimeout(world, application);
  return toRecord(world, application);
};

const page = (call: Call) => {
  const { world, account, fields } = call;
  const { status, id, enterpriseId, startTime, endTime } = fields;
  // The status filter runs after toRecord because users filter by the derived status, while the
  // other filters run before it because toRecord removes the account and enterprise ids. Dates are
  // compared as text by their first ten characters, and both the start and the end day are
  // included. The status is tested by type, as 0 (pending) is a valid filter that a truth test
  // would ignore.
  return pageOf(
    call,
    world.applications
      .filter(
        application =>
          application.accountId === account.id &&
          (!id || application.id === id) &&
          (!enterpriseId || application.enterpriseId === enterpriseId) &&
          (!startTime || application.createTime.slice(0, 10) >= String(startTime)) &&
          (!endTime || application.createTime.slice(0, 10) <= String(endTime)),
      )
      .map(application => toRecord(world, application))
      .filter(record => typeof status !== 'number' || record.status === status),
  );
};

export const applicationRoutes = ({ get, post }: Api) => {
  get('/user/compute/apply/enterprise/list', ({ world }) => world.enterprises);
  post<ComputeApplyRecord>('/user/compute/apply/apply', apply);
  post('/user/compute/apply/page', page);
  post('/user/compute/apply/cancel', call => {
    const { world, account } = call;
    const id = call.text('applyId');
    const application =
      world.applications.find(known => known.id === id && known.accountId === account.id) ??
      refuse('notFound');
    // Once quoted, an application can no longer be cancelled here, since it already has a transfer
    // order.
    if (application.status !== STATUS.pending) refuse(NOT_CANCELLABLE);
    change(world, application, { status: STATUS.cancelled });
  });
};

/**
 * The enterprise is a position in the world's list, not an id: 1 stands for the enterprise with id
 * 502.
 */
type Row = readonly [
  daysAgo: number,
  enterprise: number,
  quantity: number,
  status: number,
  remark?: string,
  rejectReason?: string,
];

/** Applications of the first account without an order. */
const ROWS: readonly Row[] = [
  [0.2, 1, 600, STATUS.pending, '十二月训练任务'],
  [2.4, 2, 1_500, STATUS.rejected, '', '本月额度已满，请下月再申请'],
  [9, 0, 320.5, STATUS.cancelled],
  [17, 3, 2_000, STATUS.timedOut, '渲染'],
  [31, 1, 750, STATUS.rejected],
];

/**
 * The institutional transfers must be seeded before this runs, because one quoted application is
 * derived from each of the first account's orders.
 */
export const seedApplications = (world: World) => {
  const { accounts, applications, clock, enterprises, ids, institutionalTransfers } = world;
  const [first] = accounts.all;
  if (!first) return;

  const add = (application: Pick<Application, 'status' | 'applyAmount'> & Partial<Application>) => {
    const enterprise = enterprises.find(({ name }) => name === application.enterpriseName);
    // The rates in the list are of mixed types: '1.18' becomes 1.18, while null or an unknown
    // enterprise falls back to 1.2.
    const rate = Number(enterprise?.exchangeRate) || 1.2;
    applications.push({
      id: ids.next(),
      accountId: first.id,
      enterpriseId: enterprise?.id ?? '',
      applyExchangeRate: rate,
      applyTotalAmount: toCents(application.applyAmount * rate),
      enterpriseName: '',
      applicantNickname: first.nickname,
      remark: '',
      createTime: clock.write(),
      ...application,
    });
  };

  ROWS.forEach(([daysAgo, enterprise, applyAmount, status, remark, rejectReason]) => {
    const time = clock.now() - daysAgo * 24 * HOUR_MS;
    add({
      ...{ status, applyAmount, remark, rejectReason },
      enterpriseName: enterprises[enterprise]?.name,
      createTime: clock.write(time),
      updateTime: status === STATUS.pending ? undefined : clock.write(time + 5 * HOUR_MS),
    });
  });
  // every order of an institution is based on an application
  institutionalTransfers
    .filter(({ accountId }) => accountId === first.id)
    .forEach(order => {
      // The stored time has no zone, so the offset is added before parsing; otherwise the result
      // would depend on the zone of the host. The application is then dated seven hours before its
      // order.
      const ordered = Date.parse(`${order.createTime.replace(' ', 'T')}+08:00`);
      add({
        status: STATUS.quoted,
        applyAmount: order.amount,
        enterpriseName: order.fromUsername,
        orderId: order.id,
        createTime: clock.write(ordered - 7 * HOUR_MS),
        updateTime: order.createTime,
      });
    });
  // Rows and orders were added one group after the other, so they are merged by time here.
  // Comparing text is enough because the written times begin with the largest unit.
  applications.sort((one, other) => other.createTime.localeCompare(one.createTime));
  applications
    .filter(({ status }) => status === STATUS.pending)
    .forEach(one => scheduleTimeout(world, one));
};
