/*
 * Moves QEL between two users in steps that both of them confirm. The amount is reserved at the
 * sender on creation, the recipient then answers with vouchers, and the sender completes the
 * transfer or rejects them. Every final status releases the reservation, but only a completed
 * transfer moves QEL in the ledger. Transfers are changed in place, so that the list in the world
 * and the scheduled callbacks see the same status.
 */
import type { InvoiceStatus, QelTransfer } from '@/features/transfer/api';
import { maskedName } from '../accounts/masks';
import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

export type PersonalTransfer = {
  id: string;
  fromId: string;
  toId: string;
  amount: number;
  contractTotalAmount: number;
  remark: string;
  rejectRemark?: string;
  status: number;
  vouchers: string[];
  invoiceStatus?: InvoiceStatus;
  /** TOTP batch of the request, which identifies repeated requests. */
  batch?: string;
  /**
   * Creation time in milliseconds, from which the answer period is counted.
   */
  time: number;
  changed: number;
};

/**
 * A successful transfer goes from pending through awaitingSender and running to done. It ends as
 * failed if the recipient does not answer in time or the balance is too small on completion, as
 * refused by the recipient, or as revoked by the sender.
 */
export const STATUS = {
  pending: 0,
  running: 1,
  done: 2,
  failed: 3,
  awaitingSender: 4,
  refused: 5,
  revoked: 6,
} as const;

const NOT_CHANGEABLE: RefusalRow = [
  5014,
  '该流转已不可操作',
  'This transfer can no longer be changed',
];

/** Duration of the transfer on the chain. */
const TRANSFER_MS = 3000;
/** Time in which the recipient has to answer. */
const ANSWER_PERIOD_MS = 3 * 86_400_000;

/**
 * Converts a transfer for the client. Names are looked up on each call and become empty strings if
 * the account does not exist. The invoice status is given only for completed transfers, where a
 * missing one counts as 1.
 */
export const toRecord = ({ accounts, clock }: World, transfer: PersonalTransfer): QelTransfer => {
  const [from, to] = [accounts.byId(transfer.fromId), accounts.byId(transfer.toId)];
  return {
    id: transfer.id,
    amount: transfer.amount,
    status: transfer.status,
    fromUserName: from?.phone || from?.email || '',
    fromUserRealNameMasked: from ? maskedName(from) : '',
    toUserName: to?.phone || to?.email || '',
    toUserRealNameMasked: to ? maskedName(to) : '',
    createTime: clock.write(transfer.time),
    updateTime: clock.write(transfer.changed),
    remark: transfer.remark,
    rejectRemark: transfer.rejectRemark,
    invoiceStatus: transfer.status === STATUS.done ? (transfer.invoiceStatus ?? 1) : undefined,
  };
};

/**
 * The time stamp is assigned last, so it also wins over a changed value in the given part.
 */
const change = (world: World, transfer: PersonalTransfer, part: Partial<PersonalTransfer>) =>
  Object.assign(transfer, part, { changed: world.clock.now() });

/**
 * The reservation is kept under the transfer's id, so a later call with quantity 0 releases what
 * an earlier one reserved.
 */
const hold = (world: World, { id, fromId }: PersonalTransfer, quantity: number) =>
  world.ledger.hold(id, { accountId: fromId, asset: QEL, amount: amount(quantity) });

const requireStatus = (transfer: PersonalTransfer, status: number) => {
  if (transfer.status !== status) refuse(NOT_CHANGEABLE);
};

/** Ends a transfer that the recipient has not answered in time. */
export const expire = (world: World, transfer: PersonalTransfer) => {
  requireStatus(transfer, STATUS.pending);
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.failed });
};

/** Reserves the amount until both sides have answered, and schedules the expiry. */
export const open = (world: World, transfer: PersonalTransfer) => {
  hold(world, transfer, transfer.amount);
  // Counts from the creation and not from now, as seeded transfers are already some time old: one
  // created 0.1 days ago has 2.9 days left. The status is checked again when due, because an
  // answer does not cancel the callback.
  world.due.at(transfer.time + ANSWER_PERIOD_MS, () => {
    if (transfer.status === STATUS.pending) expire(world, transfer);
  });
};

type Application = Pick<
  PersonalTransfer,
  'fromId' | 'toId' | 'amount' | 'contractTotalAmount' | 'remark' | 'batch'
>;

/** Creates a transfer and notifies the recipient. */
export const apply = (world: World, application: Application) => {
  const now = world.clock.now();
  const transfer: PersonalTransfer = {
    ...application,
    id: world.ids.next(),
    status: STATUS.pending,
    vouchers: [],
    time: now,
    changed: now,
  };
  world.transfers.unshift(transfer);
  open(world, transfer);
  const { id: businessId, toId: accountId } = transfer;
  world.messages.push({ accountId, type: 18, businessId });
  return transfer;
};

/** Confirms the transfer with vouchers, or refuses it without. */
export const answerAsRecipient = (
  world: World,
  transfer: PersonalTransfer,
  vouchers?: string[],
) => {
  requireStatus(transfer, STATUS.pending);
  // The reservation stays in place after a confirmation, as the sender still has to answer.
  if (vouchers) {
    change(world, transfer, { status: STATUS.awaitingSender, vouchers });
    return;
  }
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.refused });
};

const complete = (world: World, transfer: PersonalTransfer) => {
  const moved = amount(transfer.amount);
  // The transfer's own reservation has to be released before the available quantity is read, or it
  // could count against the very amount that it was made for.
  hold(world, transfer, 0);
  if (moved > world.ledger.available(transfer.fromId, QEL)) {
    change(world, transfer, { status: STATUS.failed });
    return;
  }
  // The names are crossed on purpose: the sender's side gets the recipient's nickname, and the
  // recipient's side the sender's.
  const name = (id: string) => world.accounts.byId(id)?.nickname;
  world.ledger.move(
    transfer.fromId,
    transfer.toId,
    { asset: QEL, change: moved, type: 'transfer', businessId: transfer.id },
    { from: name(transfer.toId), to: name(transfer.fromId) },
  );
  change(world, transfer, { status: STATUS.done });
};

/** Completes the transfer, or rejects the vouchers with a reason. */
export const answerAsSender = (world: World, transfer: PersonalTransfer, rejectRemark?: string) => {
  requireStatus(transfer, STATUS.awaitingSender);
  // Only undefined completes the transfer. An empty string counts as a rejection, so callers have
  // to turn it into undefined or refuse it first.
  if (rejectRemark === undefined) {
    change(world, transfer, { status: STATUS.running });
    world.due.after(TRANSFER_MS, () => complete(world, transfer));
    return;
  }
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.revoked, rejectRemark });
};
