/*
 * Handles QEL that an institution sends to a user, and payment requests that debit a user. A sent
 * order starts as pending and leaves that status through the user's answer or the timer set on
 * sending. An acceptance only schedules the later statuses, and the ledger is credited when the
 * order reaches DONE. A payment request is debited within the answer itself. Both kinds can be
 * answered only while pending, so a second answer is refused.
 */
import type { WholesalerTransferOrder } from '@/features/transfer/api';
import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

export type InstitutionalTransfer = WholesalerTransferOrder & { accountId: string };

/** Payment request of a wholesaler to a user. */
export type PaymentOrder = { id: string; accountId: string; amount: number; status: number };

const ALREADY_ANSWERED: RefusalRow = [5016, '该订单已处理', 'This order has been answered already'];

const PENDING = 0;
const CONFIRMED = 1;
const REFUSED = 2;
const DONE = 4;
const FAILED = 5;

/** Statuses after the acceptance: processing, on-chain, products unlocked, completed. */
const STATUSES_AFTER_ACCEPTANCE = [3, 8, 9, DONE];
const STEP_MS = 3000;
/** Time after which an unanswered order fails. */
const ANSWER_PERIOD_MS = 7 * 86_400_000;

/** Changes the status of an order. Its amount is credited on completion. */
const setStatus = (world: World, order: InstitutionalTransfer, status: number) => {
  // The old status is compared before it is overwritten below, so that setting DONE twice credits
  // the amount only once.
  if (status === DONE && order.status !== DONE) {
    world.ledger.post({
      accountId: order.accountId,
      asset: QEL,
      change: amount(order.amount),
      type: 'wholesalerTransfer',
      businessId: order.id,
      description: order.fromUsername,
    });
  }
  order.status = status;
};

export const send = (world: World, accountId: string, quantity: number, from: string) => {
  const account = world.accounts.byId(accountId);
  const order: InstitutionalTransfer = {
    accountId,
    id: world.ids.next(),
    fromUsername: from,
    toUsername: account?.phone || account?.email || '',
    amount: quantity,
    createBy: '结算中心',
    createTime: world.clock.write(),
    status: PENDING,
    paymentVoucherPaths: [],
    invoiceStatus: 1,
  };
  world.institutionalTransfers.unshift(order);
  world.messages.push({ accountId, type: 14, businessId: order.id });
  // An answer does not cancel this timer. The callback reads the status when it is due and leaves
  // an order alone that is no longer pending.
  world.due.after(
    ANSWER_PERIOD_MS,
    () => order.status === PENDING && setStatus(world, order, FAILED),
  );
  return order;
};

/** Accepts the order with vouchers, or refuses it without. */
export const answer = (world: World, order: InstitutionalTransfer, vouchers?: string[]) => {
  if (order.status !== PENDING) refuse(ALREADY_ANSWERED);
  // Only a missing list means refusal; an empty list would count as an acceptance.
  if (!vouchers) {
    order.status = REFUSED;
    return;
  }
  Object.assign(order, { status: CONFIRMED, paymentVoucherPaths: vouchers });
  // The delays all count from the acceptance: status 3 is set after 3 s, 8 after 6 s, 9 after 9 s
  // and DONE after 12 s, which posts the credit.
  STATUSES_AFTER_ACCEPTANCE.forEach((status, index) =>
    world.due.after((index + 1) * STEP_MS, () => setStatus(world, order, status)),
  );
};

/** Approves or refuses a payment request. An approved one is paid immediately. */
export const answerCollection = (world: World, order: PaymentOrder, approves: boolean) => {
  if (order.status !== PENDING) refuse(ALREADY_ANSWERED);
  const paid = amount(order.amount);
  if (approves) {
    // A request for exactly the available quantity passes. The check comes before the posting, so
    // a refused request stays pending and can be answered again.
    if (paid > world.ledger.available(order.accountId, QEL)) refuse('tooLittle');
    const { accountId, id: businessId } = order;
    world.ledger.post({
      accountId,
      asset: QEL,
      change: -paid,
      type: 'wholesalerReceipt',
      businessId,
    });
  }
  order.status = approves ? CONFIRMED : REFUSED;
};
