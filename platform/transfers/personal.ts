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
  /** Names the request that it came from. */
  batch?: string;
  time: number;
  changed: number;
};

export const STATUS = {
  waits: 0,
  runs: 1,
  done: 2,
  failed: 3,
  waitsForSender: 4,
  refused: 5,
  revoked: 6,
} as const;

const NOT_OPEN: RefusalRow = [5014, '该流转已不可操作', 'This transfer can no longer be changed'];

/** On the chain. */
const RUNNING_MS = 3000;
/** How long a recipient may take to answer. */
const PATIENCE_MS = 3 * 86_400_000;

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

const change = (world: World, transfer: PersonalTransfer, part: Partial<PersonalTransfer>) =>
  Object.assign(transfer, part, { changed: world.clock.now() });

const hold = (world: World, { id, fromId }: PersonalTransfer, quantity: number) =>
  world.ledger.hold(id, { accountId: fromId, asset: QEL, amount: amount(quantity) });

const expect = (transfer: PersonalTransfer, status: number) => {
  if (transfer.status !== status) refuse(NOT_OPEN);
};

/** Nobody has answered. */
export const lapse = (world: World, transfer: PersonalTransfer) => {
  expect(transfer, STATUS.waits);
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.failed });
};

/** Sets the quantity aside until both sides have answered; the recipient has some days for it. */
export const open = (world: World, transfer: PersonalTransfer) => {
  hold(world, transfer, transfer.amount);
  world.due.at(transfer.time + PATIENCE_MS, () => {
    if (transfer.status === STATUS.waits) lapse(world, transfer);
  });
};

type Application = Pick<
  PersonalTransfer,
  'fromId' | 'toId' | 'amount' | 'contractTotalAmount' | 'remark' | 'batch'
>;

/** Somebody asks to send QEL: the recipient learns of it. */
export const apply = (world: World, application: Application) => {
  const now = world.clock.now();
  const transfer: PersonalTransfer = {
    ...application,
    id: world.ids.next(),
    status: STATUS.waits,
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

/** The recipient confirms with vouchers, or refuses without. */
export const answerAsRecipient = (
  world: World,
  transfer: PersonalTransfer,
  vouchers?: string[],
) => {
  expect(transfer, STATUS.waits);
  if (vouchers) {
    change(world, transfer, { status: STATUS.waitsForSender, vouchers });
    return;
  }
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.refused });
};

const complete = (world: World, transfer: PersonalTransfer) => {
  const moved = amount(transfer.amount);
  hold(world, transfer, 0);
  if (moved > world.ledger.available(transfer.fromId, QEL)) {
    change(world, transfer, { status: STATUS.failed });
    return;
  }
  const name = (id: string) => world.accounts.byId(id)?.nickname;
  world.ledger.move(
    transfer.fromId,
    transfer.toId,
    { asset: QEL, change: moved, type: 'transfer', businessId: transfer.id },
    { from: name(transfer.toId), to: name(transfer.fromId) },
  );
  change(world, transfer, { status: STATUS.done });
};

/** The sender completes the transfer, or rejects the vouchers with a reason. */
export const answerAsSender = (world: World, transfer: PersonalTransfer, rejectRemark?: string) => {
  expect(transfer, STATUS.waitsForSender);
  if (rejectRemark === undefined) {
    change(world, transfer, { status: STATUS.runs });
    world.due.after(RUNNING_MS, () => complete(world, transfer));
    return;
  }
  hold(world, transfer, 0);
  change(world, transfer, { status: STATUS.revoked, rejectRemark });
};
