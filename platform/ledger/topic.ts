import { topic } from '../base/topic';
import { BUSINESS_TYPES, Ledger } from './ledger';
import { seedLedger } from './seeds';

declare module '../base/world' {
  interface World {
    ledger: Ledger;
  }
}

/** The one source of every balance. */
export const ledger = topic({
  create: ({ clock, ids }) => ({ ledger: new Ledger(clock, ids) }),
  seed: world => seedLedger(world),
  dictionaries: {
    BUSINESS_TYPE: Object.values(BUSINESS_TYPES),
    POW_BUSINESS_TYPE: Object.values(BUSINESS_TYPES),
  },
});
