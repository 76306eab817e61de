import type { ComputeApplyEnterprise } from '@/features/compute/api';
import { topic, type Task } from '../base/topic';
import type { World } from '../base/world';
import { airdropRoutes, seedAirdrops, type Airdrop } from './airdrops';
import {
  applicationRoutes,
  change,
  ENTERPRISES,
  quote,
  seedApplications,
  STATUS,
  type Application,
} from './applications';
import { cardRoutes, seedCards, seedQuotas, type ComputeCard, type QuotaEntry } from './cards';

declare module '../base/world' {
  interface World {
    enterprises: ComputeApplyEnterprise[];
    /** Newest first. */
    applications: Application[];
    cards: ComputeCard[];
    /** Changes of the quotas from activated cards. */
    quotaEntries: QuotaEntry[];
    airdrops: Airdrop[];
  }
}

/** Application with the given id; by default the newest pending one. */
const find = ({ applications }: World, id?: string) => {
  const found = applications.find(one => (id ? one.id === id : one.status === STATUS.pending));
  if (!found)
    throw new Error(`${id ? `There is no application ${id}` : 'There is no pending application'}.`);
  return found;
};

/** Compute power from applications, cards and airdrops. */
export const compute = topic({
  create: () => ({
    enterprises: [...ENTERPRISES],
    applications: [],
    cards: seedCards(),
    quotaEntries: [],
    airdrops: [],
  }),
  seed: world => {
    seedApplications(world);
    seedQuotas(world);
    seedAirdrops(world);
  },
  routes: api => {
    applicationRoutes(api);
    cardRoutes(api);
    airdropRoutes(api);
  },
  controls: world => ({
    /**
     * Quotes an application, by default the newest pending one. The user receives a transfer order.
     */
    quoteApplication: (id?: string, rate?: number) => quote(world, find(world, id), rate),

    rejectApplication: (rejectReason = '', id?: string) => {
      change(world, find(world, id), { status: STATUS.rejected, rejectReason });
    },

    /** Creates a card. If it has a purpose (701 to 703), it also grants a quota. */
    issueCard: (code: string, value: number, purposeId?: string, quota?: number) => {
      world.cards.push({ code, amount: value, purposeId, quota, state: 'new' });
    },

    expireCard: (code: string) => {
      const card = world.cards.find(known => known.code === code);
      if (card) card.state = 'expired';
    },
  }),
  tasks: ({ applications, cards }: World) => [
    ...applications
      .filter(({ status }) => status === STATUS.pending)
      .map(({ id, applyAmount, enterpriseName }): Task => ({
        title: `Application for ${applyAmount} QEL from ${enterpriseName}`,
        actions: [
          ['Quote', 'quoteApplication', id],
          ['Reject', 'rejectApplication', '本月额度已满，请下月再申请', id],
        ],
        canAutoReply: true,
      })),
    ...cards
      .filter(({ state }) => state === 'new')
      .map(({ code, amount }): Task => ({
        title: `Compute card ${code}: ${amount} QEL, not yet activated`,
        actions: [['Expire', 'expireCard', code]],
      })),
  ],
});
