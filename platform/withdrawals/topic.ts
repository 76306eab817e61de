import type { InvoiceRecord, WithdrawalAccount, WithdrawalOrder } from '@/features/transfer/api';
import type { Account } from '../accounts/accounts';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount, toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

type Invoice = InvoiceRecord & { accountId: string };

declare module '../base/world' {
  interface World {
    withdrawalAccounts: WithdrawalAccount[];
    /** Newest first. */
    withdrawals: WithdrawalOrder[];
    /** By what they are for. */
    invoices: Map<string, Invoice>;
  }
}

const STATUS = { review: 0, approved: 1, rejected: 2, paid: 3 } as const;
/** The app knows to whom invoices of withdrawals are made out. */
const NO_HEADER = { invoiceType: 1, headerType: 2, headerName: '', taxId: '' };

const AWAITED = 2;
const HANDED_IN = 3;

const compute = (world: World, account: Account, fields: Call['fields']): WithdrawalOrder => {
  const quantity = Number(fields.amount);
  const target =
    world.withdrawalAccounts.find(
      ({ id, userId }) => id === fields.userAccountId && userId === account.id,
    ) ?? refuse('notFound');
  if (!(quantity > 0)) refuse('badRequest', 'amount');
  const available = world.ledger.available(account.id, QEL);
  if (amount(quantity) > available) refuse('tooLittle');
  const money = quantity * world.qelPrice;
  return {
    id: '',
    userId: account.id,
    amount: quantity,
    currency: 'CNY',
    computingPowerPrice: world.qelPrice,
    withdrawalMoney: Number((money * 0.99).toFixed(2)),
    serviceFee: Number((money * 0.01).toFixed(2)),
    status: STATUS.review,
    remainToken: toNumber(available - amount(quantity)),
    realName: target.realName,
    withdrawalType: target.accountType,
    withdrawAccount: target.account,
    userAccountId: target.id,
  };
};

/** QEL for money: the platform computes, reviews and pays out. */
export const withdrawals = topic({
  create: () => ({ withdrawalAccounts: [], withdrawals: [], invoices: new Map() }),
  seed: world => {
    const [first] = world.accounts.all;
    if (!first) return;
    const target: WithdrawalAccount = {
      id: world.ids.next(),
      userId: first.id,
      realName: first.certificate?.realName ?? first.nickname,
      accountType: 1,
      account: first.phone,
    };
    world.withdrawalAccounts.push(target);
    const paid = world.ledger
      .of(first.id)
      .filter(({ type, asset }) => type === 'redemption' && asset === QEL)
      .reverse();
    world.withdrawals.push(
      ...paid.map((entry, place): WithdrawalOrder => {
        const quantity = toNumber(-entry.change);
        return {
          ...{ id: entry.businessId, userId: first.id, amount: quantity, currency: 'CNY' },
          computingPowerPrice: world.qelPrice,
          withdrawalMoney: Number((quantity * world.qelPrice * 0.99).toFixed(2)),
          serviceFee: Number((quantity * world.qelPrice * 0.01).toFixed(2)),
          status: STATUS.paid,
          realName: target.realName,
          withdrawalType: 1,
          withdrawAccount: target.account,
          createTime: world.clock.write(entry.time),
          invoiceStatus: place === 0 ? AWAITED : HANDED_IN,
        };
      }),
    );
  },
  routes: ({ get, post }) => {
    const own = ({ world, account }: Call) =>
      world.withdrawalAccounts.filter(({ userId }) => userId === account.id);

    get('/user/account/list', own);
    get(
      '/user/account/:id',
      call => own(call).find(({ id }) => id === call.param('id')) ?? refuse('notFound'),
    );
    const read = (call: Call) => ({
      userId: call.account.id,
      realName: call.text('realName') || refuse('badRequest', 'realName'),
      accountType: call.number('accountType'),
      account: call.text('account') || refuse('badRequest', 'account'),
      accountRemark: '',
    });
    post('/user/account/save', call => {
      call.world.withdrawalAccounts.push({ id: call.world.ids.next(), ...read(call) });
      return true;
    });
    post('/user/account/update', call => {
      const known = own(call).find(({ id }) => id === call.text('id')) ?? refuse('notFound');
      Object.assign(known, read(call));
      return true;
    });
    post('/user/account/delete', call => {
      const ids = call.fields.ids as readonly unknown[];
      const gone = own(call).filter(({ id }) => ids.includes(id));
      if (!gone.length) refuse('notFound');
      call.world.withdrawalAccounts = call.world.withdrawalAccounts.filter(
        account => !gone.includes(account),
      );
      return true;
    });

    post('/user/asset/withdrawal/detail/confirm', ({ world, account, fields }) =>
      compute(world, account, fields),
    );
    /** Whatever figures come back, the platform's own count. */
    post('/user/asset/withdrawal/detail/save', ({ world, account, fields }) => {
      if (!world.switches.withdrawal) refuse('badRequest', 'withdrawal');
      const order = {
        ...compute(world, account, fields),
        id: world.ids.next(),
        createTime: world.clock.write(),
      };
      world.withdrawals.unshift(order);
      const held = amount(order.amount);
      world.ledger.hold(order.id, { accountId: account.id, asset: QEL, amount: held });
      return order.id;
    });
    post('/user/asset/withdrawal/detail/page', call => {
      const { id, startTime, endTime } = call.fields;
      return pageOf(
        call,
        call.world.withdrawals.filter(
          order =>
            order.userId === call.account.id &&
            (!id || order.id === id) &&
            (!startTime || (order.createTime ?? '') >= String(startTime)) &&
            (!endTime || (order.createTime ?? '') <= String(endTime)),
        ),
      );
    });

    get('/invoice/record/detail/:id', call => {
      const invoice = call.world.invoices.get(call.param('id'));
      if (invoice) return invoice.accountId === call.account.id ? invoice : refuse('notFound');
      const isOwn = call.world.withdrawals.some(
        ({ id, userId }) => id === call.param('id') && userId === call.account.id,
      );
      return isOwn ? { ...NO_HEADER, invoiceFileUrls: [] } : refuse('notFound');
    });
    post('/invoice/record/apply', call => {
      call.world.invoices.set(call.text('businessId'), {
        accountId: call.account.id,
        invoiceType: call.number('invoiceType'),
        headerType: call.number('headerType'),
        headerName: call.text('headerName'),
        taxId: call.text('taxId'),
      });
      return true;
    });
    post('/invoice/record/saveInvoiceUrl', call => {
      const { world, account } = call;
      const id = call.text('businessId');
      const order =
        world.withdrawals.find(known => known.id === id && known.userId === account.id) ??
        refuse('notFound');
      const { urls } = call.fields;
      if (!Array.isArray(urls) || !urls.length) refuse('badRequest', 'urls');
      world.invoices.set(id, {
        ...NO_HEADER,
        accountId: account.id,
        invoiceFileUrls: urls as string[],
      });
      order.invoiceStatus = HANDED_IN;
      return true;
    });
  },
  controls: world => ({
    /** The platform pays a withdrawal out, or rejects it with a reason; the newest open one by default. */
    reviewWithdrawal: (allow = true, id?: string, reason = '收款人姓名不一致') => {
      const order = world.withdrawals.find(known =>
        id ? known.id === id : known.status === STATUS.review,
      );
      if (!order) throw new Error(`There is no withdrawal ${id ?? 'that waits'}.`);
      const { userId: accountId, amount: quantity } = order;
      world.ledger.hold(order.id, { accountId, asset: QEL, amount: 0n });
      if (!allow) {
        Object.assign(order, { status: STATUS.rejected, reviewComments: reason });
        return;
      }
      Object.assign(order, { status: STATUS.paid, invoiceStatus: AWAITED });
      world.ledger.post({
        accountId,
        asset: QEL,
        change: -amount(quantity),
        type: 'redemption',
        businessId: order.id,
        fee: order.serviceFee,
      });
    },
  }),
  tasks: ({ withdrawals: all }) =>
    all
      .filter(({ status }) => status === STATUS.review)
      .map(({ id, amount: quantity }) => ({
        title: `Withdrawal: ${quantity} QEL`,
        ways: [
          ['Pay out', 'reviewWithdrawal', true, id],
          ['Reject', 'reviewWithdrawal', false, id],
        ],
      })),
});
