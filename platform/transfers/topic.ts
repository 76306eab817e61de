import type { QelTransfer, RecentReceiver, WholesalerTransferOrder } from '@/features/transfer/api';
import type { Account } from '../accounts/accounts';
import { findAccount } from '../accounts/find-account';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { seedTransfers } from './seeds';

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
  time: number;
  changed: number;
};

declare module '../base/world' {
  interface World {
    /** Newest first. */
    transfers: PersonalTransfer[];
    /** What institutions send to the first account. */
    institutionalTransfers: WholesalerTransferOrder[];
  }
}

const WRONG_PASSWORD: RefusalRow = [5012, '流转密码错误', 'The transfer password is wrong'];
const NOT_OPEN: RefusalRow = [5014, '该流转已不可操作', 'This transfer can no longer be changed'];
const SELF: RefusalRow = [5015, '不能流转给自己', 'You cannot transfer to yourself'];

const WAITS = 0;
const RUNS = 1;
const DONE = 2;
const FAILED = 3;
const WAITS_FOR_SENDER = 4;
const REFUSED = 5;
const REVOKED = 6;

/** On the chain. */
const RUNNING_MS = 3000;

const mask = (name?: string) => (name ? `${name.slice(0, 1)}**` : '***');

const toRecord = ({ accounts, clock }: World, transfer: PersonalTransfer): QelTransfer => {
  const [from, to] = [accounts.byId(transfer.fromId), accounts.byId(transfer.toId)];
  return {
    id: transfer.id,
    amount: transfer.amount,
    status: transfer.status,
    fromUserName: from?.phone || from?.email || '',
    fromUserRealNameMasked: mask(from?.certificate?.realName ?? from?.nickname),
    toUserName: to?.phone || to?.email || '',
    toUserRealNameMasked: mask(to?.certificate?.realName ?? to?.nickname),
    createTime: clock.write(transfer.time),
    updateTime: clock.write(transfer.changed),
    remark: transfer.remark,
    rejectRemark: transfer.rejectRemark,
    invoiceStatus: transfer.status === DONE ? 1 : undefined,
  };
};

const change = (world: World, transfer: PersonalTransfer, part: Partial<PersonalTransfer>) =>
  Object.assign(transfer, part, { changed: world.clock.now() });

const checkPassword = (call: Call) => {
  if (call.text('payPassword') !== call.account.payPassword) refuse(WRONG_PASSWORD);
};

const complete = (world: World, transfer: PersonalTransfer) => {
  const moved = amount(transfer.amount);
  world.ledger.hold(transfer.id, { accountId: transfer.fromId, asset: QEL, amount: 0n });
  if (moved > world.ledger.available(transfer.fromId, QEL)) {
    change(world, transfer, { status: FAILED });
    return;
  }
  const name = (id: string) => world.accounts.byId(id)?.nickname;
  world.ledger.move(
    transfer.fromId,
    transfer.toId,
    { asset: QEL, change: moved, type: 'transfer', businessId: transfer.id },
    { from: name(transfer.toId), to: name(transfer.fromId) },
  );
  change(world, transfer, { status: DONE });
};

const release = (world: World, transfer: PersonalTransfer) =>
  world.ledger.hold(transfer.id, { accountId: transfer.fromId, asset: QEL, amount: 0n });

/** The recipient's word, from the app or from the control page. */
const answerAsRecipient = (world: World, transfer: PersonalTransfer, vouchers?: string[]) => {
  if (transfer.status !== WAITS) refuse(NOT_OPEN);
  if (vouchers) {
    change(world, transfer, { status: WAITS_FOR_SENDER, vouchers });
    return;
  }
  release(world, transfer);
  change(world, transfer, { status: REFUSED });
};

/** QEL from person to person: the recipient confirms with vouchers, the sender has the last word. */
export const transfers = topic({
  create: () => ({ transfers: [], institutionalTransfers: [] }),
  seed: seedTransfers,
  routes: ({ get, post }) => {
    const find = (call: Call, id: string, side: 'fromId' | 'toId') =>
      call.world.transfers.find(
        transfer => transfer.id === id && transfer[side] === call.account.id,
      ) ?? refuse('notFound');

    get<RecentReceiver[]>('/user/qel/transfer/recentReceivers', ({ world, account }) => {
      const last = new Map<string, PersonalTransfer>();
      for (const transfer of world.transfers) {
        if (transfer.fromId === account.id && !last.has(transfer.toId)) {
          last.set(transfer.toId, transfer);
        }
      }
      return [...last.values()].flatMap(transfer => {
        const to = world.accounts.byId(transfer.toId);
        if (!to) return [];
        return [
          {
            userId: to.id,
            username: to.phone || to.email,
            nickname: to.nickname,
            avatar: to.avatar,
            realNameMasked: mask(to.certificate?.realName ?? to.nickname),
            phoneHead3Tail2: to.phone.replace(/^(.{3}).*(.{2})$/, '$1******$2'),
            organizationName:
              world.organisations.find(({ id }) => id === to.organisationId)?.name ?? '',
            amount: transfer.amount,
            createTime: world.clock.write(transfer.time),
          },
        ];
      });
    });

    get<string>(
      '/user/qel/transfer/protocol',
      ({ world }) => `${world.address}/ex-h5/#/user-agreement`,
    );

    post('/user/qel/transfer/apply/v2', call => {
      const { world, account } = call;
      checkPassword(call);
      const to = world.accounts.byId(call.text('toUserId')) ?? refuse('notFound');
      if (to.id === account.id) refuse(SELF);
      const quantity = call.number('amount');
      const held = amount(quantity);
      if (held <= 0n || call.number('contractTotalAmount') <= 0) refuse('badRequest', 'amount');
      if (held > world.ledger.available(account.id, QEL)) refuse('tooLittle');
      const now = world.clock.now();
      const transfer: PersonalTransfer = {
        id: world.ids.next(),
        fromId: account.id,
        toId: to.id,
        amount: quantity,
        contractTotalAmount: call.number('contractTotalAmount'),
        remark: String(call.fields.remark ?? ''),
        status: WAITS,
        vouchers: [],
        time: now,
        changed: now,
      };
      world.transfers.unshift(transfer);
      world.ledger.hold(transfer.id, { accountId: account.id, asset: QEL, amount: held });
      return transfer.id;
    });

    post('/user/qel/transfer/confirm', call => {
      const transfer = find(call, call.text('transferOrderId'), 'toId');
      const { paymentVoucherPaths: paths } = call.fields;
      const isYes = call.number('confirmStatus') === 1;
      if (isYes && (!Array.isArray(paths) || !paths.length || paths.length > 5)) {
        refuse('badRequest', 'paymentVoucherPaths');
      }
      answerAsRecipient(call.world, transfer, isYes ? (paths as string[]) : undefined);
      return true;
    });

    get('/user/qel/transfer/confirmInfo/:id', call => ({
      paymentVoucherPaths: find(call, call.param('id'), 'fromId').vouchers,
    }));

    post('/user/qel/transfer/doTransfer', call => {
      const { world } = call;
      const transfer = find(call, call.text('id'), 'fromId');
      checkPassword(call);
      if (transfer.status !== WAITS_FOR_SENDER) refuse(NOT_OPEN);
      change(world, transfer, { status: RUNS });
      world.due.after(RUNNING_MS, () => complete(world, transfer));
      return true;
    });

    post('/user/qel/transfer/reject', call => {
      const transfer = find(call, call.text('id'), 'fromId');
      if (transfer.status !== WAITS_FOR_SENDER) refuse(NOT_OPEN);
      const rejectRemark = call.text('rejectRemark') || refuse('badRequest', 'rejectRemark');
      release(call.world, transfer);
      change(call.world, transfer, { status: REVOKED, rejectRemark });
      return true;
    });

    const page = (side: 'fromId' | 'toId') => (call: Call) => {
      const { status, transferId, startTime, endTime } = call.fields;
      const listed = call.world.transfers.filter(
        transfer =>
          transfer[side] === call.account.id &&
          (typeof status !== 'number' || transfer.status === status) &&
          (!transferId || transfer.id === transferId) &&
          (!startTime || transfer.time >= Number(startTime)) &&
          (!endTime || transfer.time <= Number(endTime)),
      );
      return pageOf(
        call,
        listed.map(transfer => toRecord(call.world, transfer)),
      );
    };
    post('/user/qel/transfer/page/apply', page('fromId'));
    post('/user/qel/transfer/page/receive', page('toId'));

    post('/wholesaler/transfer/order/page', call => {
      const { world, account, fields } = call;
      const isFirst = account === world.accounts.all[0];
      return pageOf(
        call,
        world.institutionalTransfers.filter(
          ({ id, status }) =>
            isFirst &&
            (!fields.id || id === fields.id) &&
            (typeof fields.status !== 'number' || status === fields.status),
        ),
      );
    });
  },
  controls: world => {
    const open = (id?: string) => {
      const transfer = id
        ? world.transfers.find(known => known.id === id)
        : world.transfers.find(({ status }) => status === WAITS);
      if (!transfer) throw new Error(`There is no transfer ${id ?? 'that waits'}.`);
      return transfer;
    };
    return {
      /** The recipient of a transfer, the newest open one by default, confirms with a voucher or refuses. */
      answerTransfer: (accepts = true, id?: string) =>
        answerAsRecipient(
          world,
          open(id),
          accepts ? [`${world.address}/web-images/feedback/screenshot.png`] : undefined,
        ),

      /** Another account sends QEL to the named one. */
      sendTransfer: (from: string, quantity: number, to?: string) => {
        const sender: Account = findAccount(world, from);
        const now = world.clock.now();
        const id = world.ids.next();
        world.transfers.unshift({
          id,
          fromId: sender.id,
          toId: findAccount(world, to).id,
          amount: quantity,
          contractTotalAmount: quantity,
          remark: '',
          status: WAITS,
          vouchers: [],
          time: now,
          changed: now,
        });
        return id;
      },
    };
  },
  tasks: ({ transfers: all, accounts }) =>
    all
      .filter(({ status }) => status === WAITS)
      .map(({ id, amount: quantity, toId }) => ({
        title: `Transfer: ${quantity} QEL to ${accounts.byId(toId)?.nickname ?? toId}`,
        ways: [
          ['Confirm with a voucher', 'answerTransfer', true, id],
          ['Refuse', 'answerTransfer', false, id],
        ],
      })),
});
