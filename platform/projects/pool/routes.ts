import type {
  QelPoolFlowRecord,
  QelPoolOverview,
  QelPoolPrelockRecord,
  QelPoolQueueEntry,
  QelPoolRechargeRecord,
  QelPoolVerifyRecord,
} from '@/features/projects/api';
import type { PageResult } from '@/core/request/pages';
import type { Api } from '../../http/api';
import type { Call } from '../../http/call';
import { pageOf } from '../../http/page';
import { refuse } from '../../http/refusal';
import { amount, toNumber } from '../../ledger/amounts';
import { checkPayPassword } from '../../security/passwords';
import { payIn, poolOf, type Task } from './pool';

/** Whether an id contains the search text of a field; true if the field is missing or empty. */
const matchesSearch = ({ fields }: Call, name: string, id: string) => {
  const searched = fields[name];
  return searched === undefined || searched === null || id.includes(String(searched));
};

const isInPeriod = ({ fields }: Call, time: number) => {
  const { startTime, endTime } = fields as { startTime?: number; endTime?: number };
  return (
    (startTime === undefined || time >= startTime) && (endTime === undefined || time <= endTime)
  );
};

const requestedPool = (call: Call) => poolOf(call.world, call.text('projectId'));

const ledgerRoutes = ({ post }: Api) => {
  post<PageResult<QelPoolFlowRecord>>('/qel/pool/flow/page', call => {
    const type = call.fields.type && call.number('type');
    const flows = requestedPool(call).flows.filter(
      ({ by, change, time }) =>
        isInPeriod(call, time) &&
        matchesSearch(call, 'userId', by.id) &&
        (!type || type === (change > 0n ? 1 : 2)),
    );
    return pageOf(
      call,
      flows.map(({ id, by, kind, change, balance, time }) => ({
        id,
        userId: by.id,
        nickname: by.nickname,
        detailType: kind,
        amount: toNumber(change),
        balance: toNumber(balance),
        createTime: call.world.clock.write(time),
      })),
    );
  });

  const toRecords = (call: Call, tasks: readonly Task[], stage: 'lock' | 'writeOff') =>
    tasks
      .filter(
        task => isInPeriod(call, task[stage].time) && matchesSearch(call, 'id', task[stage].id),
      )
      .sort((one, other) => other[stage].time - one[stage].time)
      .map((task): QelPoolPrelockRecord => ({
        id: task[stage].id,
        userId: task.by.id,
        nickname: task.by.nickname,
        amount: toNumber(task.amount),
        businessId: task.id,
        status: task.status,
        createTime: call.world.clock.write(task[stage].time),
      }));
  post<PageResult<QelPoolVerifyRecord>>('/qel/pool/verify/page', call =>
    pageOf(call, toRecords(call, requestedPool(call).done, 'writeOff')),
  );
  post<PageResult<QelPoolPrelockRecord>>('/qel/pool/prelock/page', call =>
    pageOf(call, toRecords(call, requestedPool(call).tasks, 'lock')),
  );

  post<PageResult<QelPoolRechargeRecord>>('/qel/pool/recharge/flow/page', call => {
    const { rechargeType } = call.fields;
    const recharges = requestedPool(call)
      .recharges.filter(
        ({ by, kind, time }) =>
          isInPeriod(call, time) &&
          matchesSearch(call, 'rechargeUserId', by.id) &&
          (!rechargeType || rechargeType === String(kind)),
      )
      // newest first also within the same millisecond, as the sort is stable
      .reverse()
      .sort((one, other) => other.time - one.time);
    return pageOf(
      call,
      recharges.map(({ id, by, kind, status, time, amount: quantity }) => ({
        id,
        rechargeUserId: by.id,
        rechargeNickname: by.nickname,
        rechargeType: kind,
        amount: toNumber(quantity),
        status,
        createTime: call.world.clock.write(time),
      })),
    );
  });
};

export const poolRoutes = (api: Api) => {
  const { get, post } = api;

  get<QelPoolOverview>('/qel/pool/:id/overview', call => {
    const pool = poolOf(call.world, call.param('id'));
    const { available, held, recharged, writtenOff } = pool.totals;
    return {
      availableAmount: toNumber(available),
      thresholdAmount: toNumber(pool.threshold),
      prelockAmount: toNumber(held),
      totalRechargeAmount: toNumber(recharged),
      totalVerifyAmount: toNumber(writtenOff),
    };
  });
  get<QelPoolQueueEntry[]>('/qel/pool/recharge/queue/:id', call =>
    poolOf(call.world, call.param('id')).queue.map((recharge, index) => ({
      id: recharge.id,
      seqNo: index + 1,
      rechargeUserId: recharge.by.id,
      rechargeNickname: recharge.by.nickname,
      totalAmount: toNumber(recharge.amount),
      remainingAmount: toNumber(recharge.remaining),
    })),
  );

  post('/qel/pool/recharge', call => {
    const { world, account } = call;
    const quantity = amount(call.number('amount'));
    if (quantity < amount(1)) refuse('badRequest', 'amount');
    checkPayPassword(call);
    payIn(world, account, call.text('projectId'), { amount: quantity, kind: 1 });
  });

  ledgerRoutes(api);
};
