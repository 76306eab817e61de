/*
 * Fills the world with example withdrawals of the first account. Paid ones are derived from its
 * redemption entries in the ledger, which has to be filled before, and the others come from a
 * fixed table. Both are brought into the same shape, sorted with the newest first and completed
 * with the payout account that is created here. Nothing is posted or reserved, as none of them is
 * still in progress.
 */
import type { WithdrawalAccount, WithdrawalOrder } from '@/features/transfer/api';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import { toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { INVOICE_REQUESTED, moneyFor, STATUS } from './orders';

const INVOICE_UPLOADED = 3;

/** Withdrawals that were not paid out and have no ledger entry. */
const UNPAID = [
  {
    daysAgo: 17,
    amount: 600,
    status: STATUS.rejected,
    reviewComments: '收款人姓名与实名信息不一致',
  },
  { daysAgo: 31, amount: 350, status: STATUS.failed },
] as const;

/** Withdrawals from the first account's ledger, and the unpaid ones. */
export const seedWithdrawals = (world: World) => {
  const { accounts, clock, ids, ledger, qelPrice } = world;
  const [first] = accounts.all;
  if (!first) return;
  const target: WithdrawalAccount = {
    id: ids.next(),
    userId: first.id,
    realName: first.certificate?.realName ?? first.nickname,
    accountType: 1,
    account: first.phone,
  };
  world.withdrawalAccounts.push(target);
  // The entries are reversed so that index 0 is the newest, the only one that still waits for an
  // invoice. The debit is negative in the ledger and becomes a positive amount.
  const paid = ledger
    .of(first.id)
    .filter(({ type, asset }) => type === 'redemption' && asset === QEL)
    .reverse()
    .map(({ businessId: id, change, time }, index) => ({
      ...{ id, time, amount: toNumber(-change), status: STATUS.paid },
      invoiceStatus: index === 0 ? INVOICE_REQUESTED : INVOICE_UPLOADED,
      // only the newest one has a contract
      ...(index === 0 && { contractTemplatePath: '/contracts/withdrawal.pdf' }),
    }));
  // These get new ids, as there is no ledger entry to take one from, and no invoice status, as
  // nothing was paid.
  const unpaid = UNPAID.map(({ daysAgo, ...order }) => ({
    ...order,
    id: ids.next(),
    time: clock.now() - daysAgo * DAY_MS,
    invoiceStatus: undefined,
  }));
  // Payout and fee are calculated with the current price for all orders, whatever their age. The
  // numeric time serves the sorting and is then replaced by createTime.
  world.withdrawals.push(
    ...[...paid, ...unpaid]
      .sort((one, other) => other.time - one.time)
      .map(({ time, invoiceStatus, ...order }): WithdrawalOrder => ({
        ...order,
        ...moneyFor(order.amount, qelPrice),
        userId: first.id,
        currency: 'CNY',
        realName: target.realName,
        withdrawalType: target.accountType,
        withdrawAccount: target.account,
        createTime: clock.write(time),
        invoiceStatus: invoiceStatus as WithdrawalOrder['invoiceStatus'],
      })),
  );
};
