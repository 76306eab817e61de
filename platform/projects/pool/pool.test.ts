/** @jest-environment node */
import type {
  QelPoolFlowRecord,
  QelPoolOverview,
  QelPoolPrelockRecord,
  QelPoolQueueEntry,
  QelPoolRechargeRecord,
  QelPoolVerifyRecord,
} from '@/features/projects/api';
import type { UserAssetRecord } from '@/features/wallet/api';
import { startPlatform, type Platform } from '../../server';

const USER = '13800138000';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

const get = async <Data>(path: string) =>
  (await platform.control.actAs(USER, 'GET', path)).data as Data;
const post = (path: string, body: object) => platform.control.actAs(USER, 'POST', path, body);

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** Reads all data of a pool, and the user's QEL balance. */
const read = async (projectId: string) => {
  const records = async <Item>(path: string, filters = {}) => {
    const { data } = await post(path, { projectId, current: 1, size: 500, ...filters });
    return (data as { records: Item[] }).records;
  };
  const assets = await get<UserAssetRecord[]>('/user-assets/list');
  return {
    overview: await get<Required<QelPoolOverview>>(`/qel/pool/${projectId}/overview`),
    queue: await get<QelPoolQueueEntry[]>(`/qel/pool/recharge/queue/${projectId}`),
    flows: await records<QelPoolFlowRecord>('/qel/pool/flow/page'),
    outgoing: await records<QelPoolFlowRecord>('/qel/pool/flow/page', { type: 2 }),
    writeOffs: await records<QelPoolVerifyRecord>('/qel/pool/verify/page'),
    locks: await records<QelPoolPrelockRecord>('/qel/pool/prelock/page'),
    recharges: await records<QelPoolRechargeRecord>('/qel/pool/recharge/flow/page'),
    held: assets.find(({ assetCode }) => assetCode === 'QEL')?.availableAmount ?? 0,
  };
};

test.each([
  ['with funds', '101'],
  ['with debts', '103'],
  ['without any recharge', '105'],
])('the records of a pool %s add up to its totals', async (_, projectId) => {
  const { overview, queue, flows, outgoing, writeOffs, locks, recharges } = await read(projectId);
  const amounts = (records: { amount: unknown }[]) =>
    sum(records.map(({ amount }) => +`${amount}`));
  const available = Number(overview.availableAmount);
  expect(amounts(flows)).toBeCloseTo(available);
  expect(Number(flows[0]?.balance ?? 0)).toBeCloseTo(available);
  expect(amounts(writeOffs)).toBeCloseTo(Number(overview.totalVerifyAmount));
  expect(-amounts(outgoing)).toBeCloseTo(Number(overview.totalVerifyAmount));
  expect(amounts(recharges.filter(({ status }) => status === 1))).toBeCloseTo(
    Number(overview.totalRechargeAmount),
  );
  expect(amounts(locks.filter(({ status }) => status < 3))).toBeCloseTo(
    Number(overview.prelockAmount),
  );
  expect(sum(queue.map(({ remainingAmount }) => Number(remainingAmount)))).toBeCloseTo(
    Math.max(available, 0),
  );
});

test('a recharge is deducted from the balance, joins the queue and is used in order', async () => {
  const recharge = { projectId: '104', amount: 12.5, rechargeType: 1, payPassword: '123456' };
  const before = await read('104');
  expect(await post('/qel/pool/recharge', { ...recharge, payPassword: '000000' })).toMatchObject({
    code: 5012,
  });
  expect(await post('/qel/pool/recharge', { ...recharge, amount: 1e9 })).toMatchObject({
    code: 4003,
  });
  expect(await read('104')).toEqual(before);

  await post('/qel/pool/recharge', recharge);
  const { id } = platform.control.logIn(USER).userInfo;
  const after = await read('104');
  expect(after.held).toBeCloseTo(before.held - 12.5);
  expect(after.queue.at(-1)).toMatchObject({ seqNo: 2, rechargeUserId: id, remainingAmount: 12.5 });
  expect(after.flows[0]).toMatchObject({ amount: 12.5, detailType: 1, userId: id });
  expect(after.recharges[0]).toMatchObject({ amount: 12.5, status: 1, rechargeUserId: id });

  platform.control.chargePool('FENG', Number(before.overview.availableAmount) + 2.5);
  expect((await read('104')).queue).toMatchObject([
    { seqNo: 1, totalAmount: 12.5, remainingAmount: 10 },
  ]);
});
