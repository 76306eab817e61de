import { findAccount } from '../accounts/find-account';
import { topic, type Task } from '../base/topic';
import type { World } from '../base/world';
import { send, type InstitutionalTransfer, type PaymentOrder } from './institutional';
import {
  answerAsRecipient,
  answerAsSender,
  apply,
  lapse,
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

/** The named one, or the newest that is at the status. */
const find = <Item extends { id: string; status: number }>(
  all: readonly Item[],
  status: number,
  id?: string,
) => {
  const found = all.find(item => (id ? item.id === id : item.status === status));
  if (!found) throw new Error(`There is no transfer ${id ?? `at status ${status}`}.`);
  return found;
};

/** QEL from person to person, on which both sides have a word, and from institutions. */
export const transfers = topic({
  create: () => ({ transfers: [], institutionalTransfers: [], paymentOrders: [] }),
  seed: seedTransfers,
  routes: api => {
    personalRoutes(api);
    institutionalRoutes(api);
  },
  controls: world => ({
    /** The recipient of a transfer, the newest open one by default, confirms with a voucher or refuses. */
    answerTransfer: (accepts = true, id?: string) =>
      answerAsRecipient(
        world,
        find(world.transfers, STATUS.waits, id),
        accepts ? [voucher(world)] : undefined,
      ),

    /** The recipient has let the time for an answer pass. */
    lapseTransfer: (id?: string) => lapse(world, find(world.transfers, STATUS.waits, id)),

    /** The sender completes a confirmed transfer, or rejects its vouchers for the reason. */
    settleTransfer: (reason?: string, id?: string) =>
      answerAsSender(world, find(world.transfers, STATUS.waitsForSender, id), reason || undefined),

    /** Another account sends QEL to the named one. */
    sendTransfer: (from: string, quantity: number, to?: string) =>
      apply(world, {
        fromId: findAccount(world, from).id,
        toId: findAccount(world, to).id,
        amount: quantity,
        contractTotalAmount: quantity,
        remark: '',
      }).id,

    /** An institution offers QEL to an account. */
    sendInstitutionalTransfer: (quantity: number, to?: string) =>
      send(world, findAccount(world, to).id, quantity, '北辰算力科技').id,
  }),
  tasks: ({ transfers: all, accounts, sessions }: World) =>
    all.flatMap(({ id, amount, fromId, toId, status }): Task[] => {
      const [from, to] = [fromId, toId].map(person => accounts.byId(person)?.nickname ?? person);
      if (status === STATUS.waits) {
        return [
          {
            title: `Transfer: ${amount} QEL from ${from} to ${to}, who has to answer`,
            actions: [
              ['Confirm with a voucher', 'answerTransfer', true, id],
              ['Refuse', 'answerTransfer', false, id],
              ['Let it lapse', 'lapseTransfer', id],
            ],
            canAutoReply: !sessions.isOpen(toId),
          },
        ];
      }
      if (status !== STATUS.waitsForSender) return [];
      return [
        {
          title: `Transfer: ${amount} QEL to ${to}, on which ${from} has the last word`,
          actions: [
            ['Complete', 'settleTransfer', '', id],
            ['Reject the voucher', 'settleTransfer', '金额与约定不符', id],
          ],
          canAutoReply: !sessions.isOpen(fromId),
        },
      ];
    }),
});
