/*
 * Runs a withdrawal from its calculation to the payout. The client first gets a calculated order,
 * and saving calculates it again and compares the two. A saved order reserves its amount until it
 * is rejected, fails or is paid, and only the payment posts to the ledger. Timers move it from
 * review through approved and paying to paid, and each of them first checks that the order still
 * has the status it expects.
 */
import type { WithdrawalOrder } from '@/features/transfer/api';
import type { Account } from '../accounts/accounts';
import type { World } from '../base/world';
import type { Fields } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount, toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

export const STATUS = {
  review: 0,
  approved: 1,
  rejected: 2,
  paid: 3,
  failed: 4,
  paying: 5,
} as const;

/** Invoice status: the user has to upload an invoice. */
export const INVOICE_REQUESTED = 2;

/** Fee of the platform as a share of the payout. */
const FEE = 0.01;

/** Time until the automatic approval, and until each step of the payout. */
const REVIEW_MS = 2 * 60_000;
const BANK_MS = 3000;

/**
 * Splits the value into payout and fee, each rounded to two decimals. For example, 100 at a price
 * of 1.5 is worth 150, of which 148.5 is paid out and 1.5 is the fee.
 */
export const moneyFor = (quantity: number, price: number) => ({
  computingPowerPrice: price,
  withdrawalMoney: Number((quantity * price * (1 - FEE)).toFixed(2)),
  serviceFee: Number((quantity * price * FEE).toFixed(2)),
});

/** Calculates a withdrawal from the platform's own data. */
export const compute = (world: World, account: Account, fields: Fields): WithdrawalOrder => {
  const quantity = Number(fields.amount);
  // The account id comes from the request, so it also has to belong to the user.
  const target =
    world.withdrawalAccounts.find(
      ({ id, userId }) => id === fields.userAccountId && userId === account.id,
    ) ?? refuse('notFound');
  // Written as a negation so that NaN, from a missing or unreadable amount, is refused as well as
  // zero and negative numbers.
  if (!(quantity > 0)) refuse('badRequest', 'amount');
  const available = world.ledger.available(account.id, QEL);
  if (amount(quantity) > available) refuse('tooLittle');
  // This is only a preview: it has no id yet, and nothing is stored or reserved. With 500
  // available and an amount of 120, remainToken is 380, which the client has to send back on
  // saving.
  return {
    id: '',
    userId: account.id,
    amount: quantity,
    currency: 'CNY',
    ...moneyFor(quantity, world.qelPrice),
    status: STATUS.review,
    remainToken: toNumber(available - amount(quantity)),
    realName: target.realName,
    withdrawalType: target.accountType,
    withdrawAccount: target.account,
    userAccountId: target.id,
  };
};

const hold = (world: World, { id, userId }: WithdrawalOrder, quantity: number) =>
  world.ledger.hold(id, { accountId: userId, asset: QEL, amount: amount(quantity) });

const OUTDATED: RefusalRow = [
  5017,
  '可用余量或兑换价值已变化，请重新获取提现信息',
  'Your available quantity or the price has changed, please start the withdrawal again',
];

/**
 * Creates a withdrawal. Refuses the request if the balance or the price has changed since it was
 * calculated.
 */
export const save = (world: World, account: Account, fields: Fields) => {
  const computed = compute(world, account, fields);
  const { remainToken, withdrawalMoney } = computed;
  // The comparison is strict, so both values have to arrive as numbers equal to the new
  // calculation. A price change shows up in withdrawalMoney, a balance change in remainToken.
  if (fields.remainToken !== remainToken || fields.withdrawalMoney !== withdrawalMoney) {
    refuse(OUTDATED);
  }
  const order: WithdrawalOrder = {
    ...computed,
    id: world.ids.next(),
    createTime: world.clock.write(),
  };
  world.withdrawals.unshift(order);
  hold(world, order, order.amount);
  // Does nothing if the order was approved or rejected by other means during the review time.
  world.due.after(REVIEW_MS, () => order.status === STATUS.review && approve(world, order));
  return order;
};

/**
 * Releases the reservation without a ledger entry. The timer for the automatic approval then finds
 * another status and leaves the order alone.
 */
export const reject = (world: World, order: WithdrawalOrder, reviewComments: string) => {
  hold(world, order, 0);
  Object.assign(order, { status: STATUS.rejected, reviewComments });
};

/** Fails the payout and releases the reserved amount. */
export const fail = (world: World, order: WithdrawalOrder) => {
  hold(world, order, 0);
  order.status = STATUS.failed;
};

/**
 * Replaces the reservation by the actual debit of the full amount. The release comes first, so
 * that the quantity is not both reserved and debited.
 */
const pay = (world: World, order: WithdrawalOrder) => {
  hold(world, order, 0);
  order.status = STATUS.paid;
  world.ledger.post({
    accountId: order.userId,
    asset: QEL,
    change: -amount(order.amount),
    type: 'redemption',
    businessId: order.id,
    fee: order.serviceFee,
  });
};

/**
 * Starts the payout, with both steps counted from now: paying after 3 s and paid after 6 s. If the
 * order fails in between, the remaining steps do not match its status and nothing is debited.
 */
export const approve = (world: World, order: WithdrawalOrder) => {
  Object.assign(order, { status: STATUS.approved, invoiceStatus: INVOICE_REQUESTED });
  world.due.after(BANK_MS, () => {
    if (order.status === STATUS.approved) order.status = STATUS.paying;
  });
  world.due.after(2 * BANK_MS, () => order.status === STATUS.paying && pay(world, order));
};
