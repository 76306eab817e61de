import { findAccount } from '../accounts/find-account';
import { topic, type Task } from '../base/topic';
import type { World } from '../base/world';
import { send, type InstitutionalTransfer, type PaymentOrder } from './institutional';
import {
  answerAsRecipient,
  answerAsSender,
  apply,
  expire,
  STATUS,
  type PersonalTransfer,
} from './personal';
import { institutionalRoutes, personalRoutes } from './routes';
import { seedTransfers } from './seeds';
import { voucher } from './voucher';

declare module '../base/world' {
  interface World {
    /** Newest first. */
    transfers: PersonalTransfer[];
    institutionalTransfers: InstitutionalTransfer[];
    paymentOrders: PaymentOrder[];
  }
}

/** Transfer with the given id; by default the newest one in a status. */
const find = <Item extends { id: string; status: number }>(
  all: readonly Item[],
  status: number,
  id?: string,
) => {
  const found = all.find(item => (id ? item.id === id : item.status === status));
  if (!found) throw new Error(`There is no transfer ${id ?? `with status ${status}`}.`);
  return found;
};

/** Transfers of QEL between users, which both sides confirm, and from institutions. */
export const transfers = topic({
  create: () => ({ transfers: [], institutionalTransfers: [], paymentOrders: [] }),
  seed: seedTransfers,
  routes: api => {
    personalRoutes(api);
    institutionalRoutes(api);
  },
  controls: world => ({
    /**
     * Answers a transfer as its recipient, by default the newest pending one: confirms it with a
     * voucher, or refuses it.
     */
    answerTransfer: (accepts = true, id?: string) =>
      answerAsRecipient(
        world,
        find(world.transfers, STATUS.pending, id),
        accepts ? [voucher(world)] : undefined,
      ),

    /** Lets a pending transfer expire. */
    lapseTransfer: (id?: string) => expire(world, find(world.transfers, STATUS.pending, id)),

    /**
     * Answers a confirmed transfer as its sender: completes it, or rejects the vouchers with a
     * reason.
     */
    settleTransfer: (reason?: string, id?: string) =>
      answerAsSender(world, find(world.transfers, STATUS.awaitingSender, id), reason || undefined),

    /** Sends QEL from one account to another, by default to the first. */
    sendTransfer: (from: string, quantity: number, to?: string) =>
      apply(world, {
        fromId: findAccount(world, from).id,
        toId: findAccount(world, to).id,
        amount: quantity,
        contractTotalAmount: quantity,
        remark: '',
      }).id,

    /** Sends QEL from an institution to an account. */
    sendInstitutionalTransfer: (quantity: number, to?: string) =>
      send(world, findAccount(world, to).id, quantity, '北辰算力科技').id,
  }),
  tasks: ({ transfers: all, accounts, sessions }: World) =>
    all.flatMap(({ id, amount, fromId, toId, status }): Task[] => {
      const [from, to] = [fromId, toId].map(person => accounts.byId(person)?.nickname ?? person);
      if (status === STATUS.pending) {
        return [
          {
            title: `Transfer of ${amount} QEL from ${from}: ${to} has to answer`,
            actions: [
              ['Confirm with a voucher', 'answerTransfer', true, id],
              ['Refuse', 'answerTransfer', false, id],
              ['Expire', 'lapseTransfer', id],
            ],
            canAutoReply: !sessions.isOpen(toId),
          },
        ];
      }
      if (status !== STATUS.awaitingSender) return [];
      return [
        {
          title: `Transfer of ${amount} QEL to ${to}: ${from} has to complete it`,
          actions: [
            ['Complete', 'settleTransfer', '', id],
            ['Reject the voucher', 'settleTransfer', '金额与约定不符', id],
          ],
          canAutoReply: !sessions.isOpen(fromId),
        },
      ];
    }),
});
