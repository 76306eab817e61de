/*
 * Registers the ledger as a topic: create puts an empty ledger into the world, seed fills it, and
 * the routes and the credit control work on that same object.
 */
import { topic } from '../base/topic';
import { findAccount } from '../accounts/find-account';
import { amount } from './amounts';
import { POW_DICTIONARY, QEL_DICTIONARY, type BusinessType } from './business-types';
import { Ledger, QEL, type Library } from './ledger';
import { ledgerRoutes } from './routes';
import { seedLedger } from './seeds';

declare module '../base/world' {
  interface World {
    ledger: Ledger;
  }
}

type Credit = { asset?: string; library?: Library; type?: BusinessType };

/** Ledger with all balances. */
export const ledger = topic({
  create: ({ clock, ids }) => ({ ledger: new Ledger(clock, ids) }),
  seed: world => seedLedger(world),
  dictionaries: { BUSINESS_TYPE: QEL_DICTIONARY, POW_BUSINESS_TYPE: POW_DICTIONARY },
  routes: ledgerRoutes,
  controls: world => ({
    /** Adds an amount to an account's balance; negative amounts reduce it. */
    credit: (name: string, change: number, { asset = QEL, library, type }: Credit = {}) => {
      // An omitted library stays undefined here, and post then chooses the fixed one and the
      // current time. Unlike a move, this changes one account with no entry on the other side.
      world.ledger.post({
        accountId: findAccount(world, name).id,
        asset,
        library,
        change: amount(change),
        type: type ?? 'transfer',
        businessId: '',
      });
    },
  }),
});
