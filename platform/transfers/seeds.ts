/*
 * Fills the world with example transfers. Completed ones are derived from ledger entries, so that
 * lists and balances agree, while unfinished ones come from the tables below. The accounts and the
 * ledger therefore have to be filled before this runs. Afterwards the transfers that still wait
 * for an answer are opened, which reserves their amounts and schedules their expiry.
 */
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { toNumber } from '../ledger/amounts';
import type { InstitutionalTransfer } from './institutional';
import { open, STATUS, type PersonalTransfer } from './personal';
import { voucher } from './voucher';

/**
 * The sign of the quantity only gives the direction: a row with person 1 and -66 becomes a
 * transfer of 66 from the first account to the second, and 88 one in the opposite direction.
 */
type Row = readonly [
  daysAgo: number,
  /** Index of the other account. */
  person: number,
  /** Negative if the first account is the sender. */
  quantity: number,
  status: number,
  remark?: string,
  rejectRemark?: string,
];

/** Transfers without a ledger entry, as they are still open or have failed. */
const UNFINISHED: readonly Row[] = [
  [0.1, 1, -66, STATUS.pending, '书款'],
  [0.2, 1, 88, STATUS.pending, '十二月场地费'],
  [0.4, 3, -120, STATUS.awaitingSender, '十二月分账'],
  [1.6, 2, 35.5, STATUS.awaitingSender],
  [14, 2, -500, STATUS.refused],
  [21, 5, 240, STATUS.revoked, '翻译', '凭证金额与约定不符，请按合同金额重新付款后再发起'],
  [26, 1, -45, STATUS.revoked, '聚餐', '金额与约定不符'],
  [33, 3, 60, STATUS.refused],
  [52, 5, -1_000, STATUS.failed],
  [57, 2, 90, STATUS.failed],
];

/** Transfers from the ledger, and the first account's unfinished ones. */
const personalTransfers = (world: World) => {
  const { accounts, clock, ids, ledger } = world;
  const entries = ledger.entries.filter(
    ({ type, businessId }) => type === 'transfer' && businessId,
  );
  // A transfer has two entries with the same business id, one for each side. Starting from the
  // negative ones gives each transfer once, with the sender's account.
  const done = entries
    .filter(({ change }) => change < 0n)
    .flatMap(({ accountId, businessId, change, time }): PersonalTransfer[] => {
      const received = entries.find(
        entry => entry.businessId === businessId && entry.accountId !== accountId,
      );
      // Without an entry of the other side the recipient is unknown, so the transfer is skipped.
      if (!received) return [];
      // The sender's change is negative, while a transfer stores a positive amount.
      const quantity = toNumber(-change);
      return [
        {
          id: businessId,
          fromId: accountId,
          toId: received.accountId,
          amount: quantity,
          contractTotalAmount: quantity,
          remark: '',
          status: STATUS.done,
          vouchers: [],
          time: time - 3_600_000,
          changed: time,
        },
      ];
    });
  const own = accounts.all[0]?.id ?? '';
  const unfinished = UNFINISHED.map(
    ([daysAgo, person, quantity, status, remark = '', rejectRemark]): PersonalTransfer => {
      const other = accounts.all[person]?.id ?? '';
      // Picks sender and recipient by the sign, which is removed below with Math.abs.
      const [fromId, toId] = quantity < 0 ? [own, other] : [other, own];
      const time = clock.now() - daysAgo * DAY_MS;
      return {
        ...{ id: ids.next(), fromId, toId, remark, rejectRemark, status, time },
        amount: Math.abs(quantity),
        contractTotalAmount: Math.abs(quantity),
        vouchers: status === STATUS.awaitingSender ? [voucher(world)] : [],
        changed: time + 1_800_000,
      };
    },
  );
  // Keeps the order that the world's list promises, and on which the list of recent receivers
  // relies.
  return [...done, ...unfinished].sort((one, other) => other.time - one.time);
};

/** Unfinished orders: age in days, amount and status. */
const ORDERS = [
  [0.3, 1_800, 0],
  [6, 950, 2],
  [9, 640, 1],
  [38, 1_250, 5],
  [60, 3_200, 6],
] as const;

/**
 * Used in turn for the orders after sorting, so neighbouring entries of the list have different
 * senders.
 */
const INSTITUTIONS = ['北辰算力科技', '长江智算中心'];

/** Transfers from institutions to the first account, including unfinished ones. */
const institutionalTransfers = (world: World) => {
  const { accounts, clock, ids, ledger } = world;
  const [first] = accounts.all;
  if (!first) return [];
  // Orders that the ledger already contains are created directly with status 4, the completed one.
  // Nothing is posted here, as that would credit the amount a second time.
  const brought = ledger
    .of(first.id)
    .filter(({ type, businessId }) => type === 'wholesalerPurchase' && businessId)
    .map(({ businessId: id, change, time }) => ({
      ...{ id, time, status: 4, amount: toNumber(change) },
      paymentVoucherPaths: [voucher(world)],
    }));
  const others = ORDERS.map(([daysAgo, quantity, status]) => ({
    ...{ id: ids.next(), time: clock.now() - daysAgo * DAY_MS, status, amount: quantity },
    paymentVoucherPaths: [],
  }));
  // The numeric time is needed only for sorting. It is then removed from the order and written as
  // createTime.
  return [...brought, ...others]
    .sort((one, other) => other.time - one.time)
    .map(({ time, ...order }, index): InstitutionalTransfer => ({
      ...order,
      accountId: first.id,
      fromUsername: INSTITUTIONS[index % 2] ?? '',
      toUsername: first.phone,
      createBy: '结算中心',
      createTime: clock.write(time),
      invoiceStatus: 1,
    }));
};

export const seedTransfers = (world: World) => {
  world.transfers.push(...personalTransfers(world));
  world.institutionalTransfers.push(...institutionalTransfers(world));
  // Only these two statuses still need a reservation. For transfers in awaitingSender the
  // scheduled expiry has no effect, as it acts on pending ones only.
  world.transfers
    .filter(({ status }) => status === STATUS.pending || status === STATUS.awaitingSender)
    .forEach(transfer => open(world, transfer));
};
