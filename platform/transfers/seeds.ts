import type { World } from '../base/world';
import { toNumber } from '../ledger/amounts';

const DAY_MS = 86_400_000;

/** Transfers that never came to the ledger, or have yet to: age in days, to whom, amount, status. */
const OTHERS = [
  [0.1, 1, 66, 0, '书款'],
  [0.4, 3, 120, 4, '十二月分账'],
  [14, 2, 500, 5, ''],
  [26, 1, 45, 6, '聚餐'],
] as const;

/** The transfers behind the ledger of the first account, and a few that are open or were refused. */
export const seedTransfers = (world: World) => {
  const { accounts, clock, ids, ledger, address } = world;
  const [first] = accounts.all;
  if (!first) return;
  const entries = ledger.entries.filter(
    ({ type, businessId, change }) => type === 'transfer' && businessId && change < 0n,
  );
  for (const { accountId, businessId, change, time } of entries) {
    const received = ledger.entries.find(
      entry => entry.businessId === businessId && entry.accountId !== accountId,
    );
    if (!received) continue;
    world.transfers.push({
      id: businessId,
      fromId: accountId,
      toId: received.accountId,
      amount: toNumber(-change),
      contractTotalAmount: toNumber(-change),
      remark: '',
      status: 2,
      vouchers: [],
      time: time - 3_600_000,
      changed: time,
    });
  }
  for (const [daysAgo, person, amount, status, remark] of OTHERS) {
    const to = accounts.all[person];
    if (!to) continue;
    const time = clock.now() - daysAgo * DAY_MS;
    world.transfers.push({
      id: ids.next(),
      fromId: first.id,
      toId: to.id,
      amount,
      contractTotalAmount: amount,
      remark,
      rejectRemark: status === 6 ? '金额与约定不符' : undefined,
      status,
      vouchers: status === 4 ? [`${address}/web-images/feedback/screenshot.png`] : [],
      time,
      changed: time + 1_800_000,
    });
  }
  world.transfers.sort((one, other) => other.time - one.time);

  world.institutionalTransfers.push(
    ...[4, 4, 2, 0, 3].map((status, place) => ({
      id: ids.next(),
      fromUsername: ['北辰算力科技', '长江智算中心'][place % 2] ?? '',
      toUsername: first.phone,
      amount: 1_200 + place * 350,
      createBy: '结算中心',
      createTime: clock.write(clock.now() - (place * 9 + 2) * DAY_MS),
      status,
      paymentVoucherPaths: [],
      invoiceStatus: 1 as const,
    })),
  );
};
