import type { WholesalerTransferOrder } from '@/features/transfer/api';
import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

export type InstitutionalTransfer = WholesalerTransferOrder & { accountId: string };

/** What a wholesaler collects from a user. */
export type PaymentOrder = { id: string; accountId: string; amount: number; status: number };

const ANSWERED: RefusalRow = [5016, '该订单已处理', 'This order has been answered already'];

const WAITS = 0;
const CONFIRMED = 1;
const REFUSED = 2;
const DONE = 4;
const FAILED = 5;

/** What an accepted order goes through: processing, on the chain, products unlocked, done. */
const WAY = [3, 8, 9, DONE];
const STEP_MS = 3000;
/** How long an institution waits for an answer. */
const PATIENCE_MS = 7 * 86_400_000;

/** The last step brings the quantity. */
const move = (world: World, order: InstitutionalTransfer, status: number) => {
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
    status: WAITS,
    paymentVoucherPaths: [],
    invoiceStatus: 1,
  };
  world.institutionalTransfers.unshift(order);
  world.messages.push({ accountId, type: 14, businessId: order.id });
  world.due.after(PATIENCE_MS, () => order.status === WAITS && move(world, order, FAILED));
  return order;
};

/** The user accepts with vouchers, or refuses without. */
export const answer = (world: World, order: InstitutionalTransfer, vouchers?: string[]) => {
  if (order.status !== WAITS) refuse(ANSWERED);
  if (!vouchers) {
    order.status = REFUSED;
    return;
  }
  Object.assign(order, { status: CONFIRMED, paymentVoucherPaths: vouchers });
  WAY.forEach((status, place) =>
    world.due.after((place + 1) * STEP_MS, () => move(world, order, status)),
  );
};

/** An approved one is paid at once. */
export const answerCollection = (world: World, order: PaymentOrder, approves: boolean) => {
  if (order.status !== WAITS) refuse(ANSWERED);
  const paid = amount(order.amount);
  if (approves) {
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
