/*
 * Connects the HTTP endpoints to the transfer functions. The handlers find an order through the
 * signed-in account, so an order of other users is answered like one that does not exist. They
 * then check the input and pass the order on to the functions that change its status and the
 * ledger. Listings filter the world's arrays and leave the paging to pageOf.
 */
import type { QelTransfer, RecentReceiver, WholesalerTransferOrder } from '@/features/transfer/api';
import { maskedName, maskedPhone } from '../accounts/masks';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { checkTotp } from '../login/proofs';
import { answer, answerCollection } from './institutional';
import { checkPayPassword } from '../security/passwords';
import {
  answerAsRecipient,
  answerAsSender,
  apply,
  toRecord,
  type PersonalTransfer,
} from './personal';

const SELF: RefusalRow = [5015, '不能流转给自己', 'You cannot transfer to yourself'];

const MAX_VOUCHERS = 5;

/**
 * Reads the vouchers from either the list or the single field; the list wins if it is an array.
 * Entries that are not strings or are empty are dropped before counting, so a list of one path and
 * one empty string gives one voucher. None at all or more than five are refused.
 */
const vouchersOf = ({ fields }: Call) => {
  const { paymentVoucherPaths, paymentVoucherPath } = fields;
  const paths = Array.isArray(paymentVoucherPaths)
    ? (paymentVoucherPaths as unknown[])
    : [paymentVoucherPath];
  const given = paths.filter((path): path is string => typeof path === 'string' && path !== '');
  return given.length && given.length <= MAX_VOUCHERS
    ? given
    : refuse('badRequest', 'paymentVoucherPaths');
};

/** Recipients of the user's transfers with their latest one, newest first. */
const recentReceivers = ({ world, account }: Call) => {
  // The world's transfers are sorted with the newest first, so the first hit for a recipient is
  // the latest transfer. A Map keeps the order of insertion, which makes the result newest first
  // without sorting.
  const last = new Map<string, PersonalTransfer>();
  for (const transfer of world.transfers) {
    if (transfer.fromId === account.id && !last.has(transfer.toId)) {
      last.set(transfer.toId, transfer);
    }
  }
  return [...last.values()].flatMap((transfer): RecentReceiver[] => {
    const to = world.accounts.byId(transfer.toId);
    // Recipients whose account no longer exists are left out; flatMap removes the empty array.
    if (!to) return [];
    return [
      {
        userId: to.id,
        username: to.phone || to.email,
        nickname: to.nickname,
        avatar: to.avatar,
        realNameMasked: maskedName(to),
        phoneHead3Tail2: maskedPhone(to),
        organizationName:
          world.organisations.find(({ id }) => id === to.organisationId)?.name ?? '',
        amount: transfer.amount,
        createTime: world.clock.write(transfer.time),
      },
    ];
  });
};

export const personalRoutes = ({ get, post }: Api) => {
  // The side states which role the user must have in the transfer: a recipient cannot reach a
  // transfer through an endpoint for senders, and the other way round.
  const find = (call: Call, id: string, side: 'fromId' | 'toId') =>
    call.world.transfers.find(
      transfer => transfer.id === id && transfer[side] === call.account.id,
    ) ?? refuse('notFound');

  get('/user/qel/transfer/recentReceivers', recentReceivers);
  get<string>(
    '/user/qel/transfer/protocol',
    ({ world, isEnglish }) =>
      `${world.address}/ex-h5/#/transfer-agreement${isEnglish ? '-en' : ''}`,
  );

  // Without a batch code the result is undefined, which findRepeated does not match, so such
  // requests each create a transfer.
  const batchOf = ({ fields }: Call) =>
    typeof fields.totpBatchCode === 'string' ? fields.totpBatchCode : undefined;
  /**
   * Finds the transfer of a repeated request, as clients retry automatically when the response is
   * lost.
   */
  const findRepeated = (call: Call) =>
    call.world.transfers.find(
      ({ fromId, batch }) =>
        batch !== undefined && batch === batchOf(call) && fromId === call.account.id,
    );

  post('/user/qel/transfer/apply/v2', call => {
    checkPayPassword(call);
    // The lookup comes before the TOTP check and the balance check. A retry thus gets the id of
    // the first transfer, without the code being checked again or the amount being reserved twice.
    const existing = findRepeated(call);
    if (existing) return existing.id;
    checkTotp(call, call.account, 'pay');
    const { world, account } = call;
    const to = world.accounts.byId(call.text('toUserId')) ?? refuse('notFound');
    if (to.id === account.id) refuse(SELF);
    const quantity = call.number('amount');
    const contractTotalAmount = call.number('contractTotalAmount');
    // The quantity is compared after conversion to the ledger's bigint units, so that the check
    // applies to the value that will be reserved.
    if (amount(quantity) <= 0n || contractTotalAmount <= 0) refuse('badRequest', 'amount');
    // The whole available quantity may be sent; only more than that is refused.
    if (amount(quantity) > world.ledger.available(account.id, QEL)) refuse('tooLittle');
    const remark = String(call.fields.remark ?? '');
    return apply(world, {
      ...{ fromId: account.id, toId: to.id, amount: quantity, contractTotalAmount, remark },
      batch: batchOf(call),
    }).id;
  });

  post('/user/qel/transfer/confirm', call => {
    const transfer = find(call, call.text('transferOrderId'), 'toId');
    // Any number other than 1 refuses the transfer, and vouchers are then not read.
    const isAccepted = call.number('confirmStatus') === 1;
    // The vouchers are checked before the transfer is touched, so a bad list leaves it pending.
    answerAsRecipient(call.world, transfer, isAccepted ? vouchersOf(call) : undefined);
  });

  get('/user/qel/transfer/confirmInfo/:id', call => ({
    paymentVoucherPaths: find(call, call.param('id'), 'fromId').vouchers,
  }));

  // Returns while the transfer is still running; the QEL moves when the callback set by
  // answerAsSender is due.
  post('/user/qel/transfer/doTransfer', call => {
    const transfer = find(call, call.text('id'), 'fromId');
    checkPayPassword(call);
    answerAsSender(call.world, transfer);
  });

  post('/user/qel/transfer/reject', call => {
    const transfer = find(call, call.text('id'), 'fromId');
    // An empty reason is refused here, so the client always gets a reason to show for a rejected
    // transfer.
    const reason = call.text('rejectRemark') || refuse('badRequest', 'rejectRemark');
    answerAsSender(call.world, transfer, reason);
  });

  // Builds the handler for one of the three listings, which differ only in the test for whose
  // transfers belong to it. Filters that are missing do not restrict the result, and both time
  // limits are inclusive.
  const page = (isOwn: (transfer: PersonalTransfer, id: string) => boolean) => (call: Call) => {
    const { status, transferId, startTime, endTime } = call.fields;
    // The status is tested by its type and not for truth, as 0 is the valid status of pending
    // transfers.
    const listed = call.world.transfers.filter(
      transfer =>
        isOwn(transfer, call.account.id) &&
        (typeof status !== 'number' || transfer.status === status) &&
        (!transferId || transfer.id === transferId) &&
        (!startTime || transfer.time >= Number(startTime)) &&
        (!endTime || transfer.time <= Number(endTime)),
    );
    return pageOf<QelTransfer>(
      call,
      listed.map(transfer => toRecord(call.world, transfer)),
    );
  };
  post(
    '/user/qel/transfer/page',
    page(({ fromId, toId }, id) => [fromId, toId].includes(id)),
  );
  post(
    '/user/qel/transfer/page/apply',
    page(({ fromId }, id) => fromId === id),
  );
  post(
    '/user/qel/transfer/page/receive',
    page(({ toId }, id) => toId === id),
  );
};

export const institutionalRoutes = ({ post }: Api) => {
  const own = ({ world, account }: Call) =>
    world.institutionalTransfers.filter(({ accountId }) => accountId === account.id);

  post('/wholesaler/transfer/order/page', call => {
    const { id, status, startTime, endTime } = call.fields;
    // An order's createTime holds the output of clock.write and not milliseconds, so the limits
    // are converted in the same way before they are compared.
    const time = (limit: unknown) => call.world.clock.write(Number(limit));
    return pageOf<WholesalerTransferOrder>(
      call,
      own(call).filter(
        order =>
          (!id || order.id === id) &&
          (typeof status !== 'number' || order.status === status) &&
          (!startTime || order.createTime >= time(startTime)) &&
          (!endTime || order.createTime <= time(endTime)),
      ),
    );
  });

  post('/wholesaler/transfer/order/user/confirm', call => {
    const order = own(call).find(({ id }) => id === call.text('id')) ?? refuse('notFound');
    // As with personal transfers, 1 accepts and needs vouchers, while other numbers refuse the
    // order.
    answer(call.world, order, call.number('status') === 1 ? vouchersOf(call) : undefined);
  });

  post('/wholesaler/payment/order/confirm', call => {
    const { world, account } = call;
    const order =
      world.paymentOrders.find(
        ({ id, accountId }) => id === call.text('id') && accountId === account.id,
      ) ?? refuse('notFound');
    answerCollection(world, order, call.number('status') === 1);
  });
};
