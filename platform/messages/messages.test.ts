/** @jest-environment node */
import type { PageResult } from '@/core/request/pages';
import type { MessageRecord } from '@/features/messages/api';
import { startPlatform, type Platform } from '../server';

const USER = '13800138000';
const OTHER = '13900139000';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

const as = (account: string) => (path: string, body?: object) =>
  platform.control.actAs(account, body ? 'POST' : 'GET', path, body);
const request = as(USER);

const list = async (account = USER) => {
  const { data } = await as(account)('/system/message/page', { current: 1, size: 500 });
  return (data as PageResult<MessageRecord>).records;
};

const balance = () => {
  const { accounts, balance: of } = platform.control;
  return of(accounts().find(({ phone }) => phone === USER)?.id ?? '');
};

const stateOf = async (id: string) =>
  ((await request(`/system/message/detail/${id}`)).data as MessageRecord).businessStatus;

const unread = async () => {
  const { data } = await request('/system/message/getUnreadCount');
  return (data as { count: number }[]).reduce((sum, { count }) => sum + count, 0);
};

/** The newest unanswered message of a type. */
const findPending = async (type: number) => {
  const found = (await list()).find(
    ({ messageType, businessStatus }) => messageType === type && businessStatus === 0,
  );
  if (!found) throw new Error(`There is no pending message of type ${type}.`);
  return found;
};

test('the seeds contain messages of every type in every possible status', async () => {
  const statuses: Record<number, Set<number>> = {};
  // accounts with a long history, without a transfer password, and with a pending migration
  const all = await Promise.all([USER, 'lin@varnel.example', '13700137000'].map(list));
  for (const { messageType, businessStatus } of all.flat()) {
    (statuses[messageType] ??= new Set()).add(businessStatus);
  }
  const found = Object.entries(statuses).map(([type, of]) => [
    Number(type),
    [...of].sort().join(''),
  ]);
  expect(Object.fromEntries(found)).toEqual({
    ...{ 1: '0123', 2: '0123', 3: '0', 4: '01', 5: '0', 7: '01', 9: '0', 10: '0', 11: '0' },
    ...{ 14: '0123', 15: '0123', 18: '0123', 34: '0', 35: '1', 38: '2', 39: '3', 49: '0' },
    ...{ 42: '0123', 43: '01', 44: '01', 45: '01', 46: '01', 47: '01', 48: '01', 50: '01' },
    ...{ 54: '03', 55: '03', 63: '0' },
  });
});

const RESPONSES: readonly (readonly [
  type: number,
  path: string,
  response: (message: MessageRecord) => object,
  newStatus: number,
])[] = [
  [1, '/system/project/share/confirm', ({ businessId: id }) => ({ id, status: 7 }), 2],
  [2, '/system/project/publish/vote', ({ businessId: id }) => ({ id, status: 2 }), 1],
  [
    34,
    '/qel/pool/debt-repay/vote/cast',
    ({ businessId: id }) => ({ proposalId: id, voteStatus: 3 }),
    2,
  ],
  [
    14,
    '/wholesaler/transfer/order/user/confirm',
    ({ businessId: id }) => ({ id, status: 1, paymentVoucherPath: '/a.png' }),
    1,
  ],
  [15, '/wholesaler/payment/order/confirm', ({ businessId: id }) => ({ id, status: 1 }), 1],
  [
    18,
    '/user/qel/transfer/confirm',
    ({ businessId: id }) => ({ transferOrderId: id, confirmStatus: 2 }),
    3,
  ],
];

test.each(RESPONSES)(
  'a message of type %i can be answered once',
  async (type, path, response, newStatus) => {
    const message = await findPending(type);
    expect(await request(path, response(message))).toMatchObject({ code: 200, data: true });
    expect(await stateOf(message.id)).toBe(newStatus);
    expect((await request(path, response(message))).code).not.toBe(200);
  },
);

test('joining a project requires the transfer password, and costs QEL', async () => {
  const { extraJson, businessId: id } = await findPending(1);
  const { paymentAmount } = JSON.parse(extraJson ?? '') as { paymentAmount: number };
  const before = balance();
  const join = (payPassword: string) =>
    request('/system/project/share/confirm', { id, status: 6, payPassword });
  expect(await join('000000')).toMatchObject({ code: 5012 });
  expect(balance()).toBe(before);
  expect(await join('123456')).toMatchObject({ code: 200 });
  expect(balance()).toBeCloseTo(before - paymentAmount, 8);
});

test('events create messages for the affected users, which count as unread until they are read or deleted', async () => {
  const before = await unread();
  platform.control.sendTransfer(OTHER, 5, USER);
  platform.control.sendInstitutionalTransfer(50);
  platform.control.endStage(platform.control.roadmapAt(13));
  const [vote, order, transfer] = await list();
  expect([vote, order, transfer].map(message => message?.messageType)).toEqual([47, 14, 18]);
  expect(await unread()).toBe(before + 3);

  await request('/system/message/markAsRead', { messageIdList: [transfer?.id] });
  await request('/system/message/delete', { messageIdList: [vote?.id] });
  expect(await unread()).toBe(before + 1);
  // messages of other accounts are not accessible
  expect((await as(OTHER)(`/system/message/detail/${order?.id}`)).code).not.toBe(200);
  await request('/system/message/markAsRead', { messageIdList: [], allRead: 1 });
  expect(await unread()).toBe(0);
});
