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
    /** What came to the quotas of activated cards, and what was used. */
    quotaEntries: QuotaEntry[];
    airdrops: Airdrop[];
  }
}

/** The named one, or the newest that waits. */
const find = ({ applications }: World, id?: string) => {
  const found = applications.find(one => (id ? one.id === id : one.status === STATUS.waits));
  if (!found) throw new Error(`There is no application ${id ?? 'that waits'}.`);
  return found;
};

/** Compute power that users apply for, bring in with a card, or are given by projects. */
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
    /** A company quotes an application, the newest open one by default: the user gets an order. */
    quoteApplication: (id?: string, rate?: number) => quote(world, find(world, id), rate),

    rejectApplication: (rejectReason = '', id?: string) => {
      change(world, find(world, id), { status: STATUS.rejected, rejectReason });
    },

    /** Makes a card of that value; one with a purpose (701 to 703) brings a quota too. */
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
      .filter(({ status }) => status === STATUS.waits)
      .map(({ id, applyAmount, enterpriseName }): Task => ({
        title: `Application: ${applyAmount} QEL from ${enterpriseName}`,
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
        actions: [['Let it expire', 'expireCard', code]],
      })),
  ],
});
