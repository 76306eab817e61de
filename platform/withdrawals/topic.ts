import type { WithdrawalAccount, WithdrawalOrder } from '@/features/transfer/api';
import { topic } from '../base/topic';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { approve, compute, fail, reject, save, STATUS } from './orders';
import { seedWithdrawals } from './seeds';

declare module '../base/world' {
  interface World {
    withdrawalAccounts: WithdrawalAccount[];
    /** Newest first. */
    withdrawals: WithdrawalOrder[];
  }
}

/** Withdrawals of QEL for money, with their review and payout. */
export const withdrawals = topic({
  create: () => ({ withdrawalAccounts: [], withdrawals: [] }),
  seed: seedWithdrawals,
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
    });
    post('/user/account/update', call => {
      const target = own(call).find(({ id }) => id === call.text('id')) ?? refuse('notFound');
      Object.assign(target, read(call));
    });
    post('/user/account/delete', call => {
      const ids = Array.isArray(call.fields.ids) ? (call.fields.ids as unknown[]) : [];
      const deleted = own(call).filter(({ id }) => ids.includes(id));
      if (!deleted.length) refuse('notFound');
      call.world.withdrawalAccounts = call.world.withdrawalAccounts.filter(
        account => !deleted.includes(account),
      );
    });

    post('/user/asset/withdrawal/detail/confirm', ({ world, account, fields }) =>
      compute(world, account, fields),
    );
    post('/user/asset/withdrawal/detail/save', ({ world, account, fields }) => {
      if (!world.switches.withdrawal) refuse('badRequest', 'withdrawal');
      return save(world, account, fields).id;
    });
    const orders = ({ world, account }: Call) =>
      world.withdrawals.filter(({ userId }) => userId === account.id);
    post('/user/asset/withdrawal/detail/page', call => {
      const { id, startTime, endTime } = call.fields;
      return pageOf(
        call,
        orders(call).filter(
          ({ id: known, createTime = '' }) =>
            (!id || known === id) &&
            (!startTime || createTime >= String(startTime)) &&
            (!endTime || createTime <= String(endTime)),
        ),
      );
    });
  },
  controls: world => {
    const find = (id?: string) => {
      const order = world.withdrawals.find(known =>
        id ? known.id === id : known.status === STATUS.review,
      );
      if (!order)
        throw new Error(
          `${id ? `There is no withdrawal ${id}` : 'There is no withdrawal in review'}.`,
        );
      return order;
    };
    return {
      /**
       * Approves a withdrawal, which is then paid out, or rejects it with a reason; by default the
       * newest one in review.
       */
      reviewWithdrawal: (allow = true, id?: string, reason = '收款人姓名不一致') =>
        allow ? approve(world, find(id)) : reject(world, find(id), reason),

      /** Fails the payout at the bank. */
      failWithdrawal: (id?: string) => fail(world, find(id)),
    };
  },
  tasks: ({ withdrawals: all }) =>
    all
      .filter(({ status }) => status === STATUS.review)
      .map(({ id, amount: quantity }) => ({
        title: `Withdrawal of ${quantity} QEL`,
        actions: [
          ['Approve', 'reviewWithdrawal', true, id],
          ['Reject', 'reviewWithdrawal', false, id],
          ['Fail at the bank', 'failWithdrawal', id],
        ],
      })),
});
