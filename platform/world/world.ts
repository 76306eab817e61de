import { Accounts } from './accounts';
import { Captchas } from './captchas';
import { Clock } from './clock';
import { allFeatures, type Features } from './features';
import { Ids } from './ids';
import { Ledger } from './ledger';
import type { Order } from './orders';
import { seedAccounts, seedLedger, seedMessages, seedOrganisations, seedPairs } from './seeds';
import { SentCodes } from './sent-codes';
import { Sessions } from './sessions';
import { StepUps } from './step-ups';

/** Everything that the platform knows. Each running platform has its own. */
export const createWorld = () => {
  const clock = new Clock();
  const ids = new Ids();
  const accounts = new Accounts();
  const ledger = new Ledger(clock, ids);
  seedAccounts(accounts);
  seedLedger(ledger, accounts);
  return {
    clock,
    ids,

    accounts,
    organisations: seedOrganisations(),
    sessions: new Sessions(),
    captchas: new Captchas(),
    sentCodes: new SentCodes(() => clock.write()),
    stepUps: new StepUps(clock),
    /** People from outside who may create an account, by ticket. */
    tickets: new Map<string, { network: 'wechat' | 'netCard'; person: string }>(),

    ledger,
    pairs: seedPairs(),
    /** Newest first. */
    orders: [] as Order[],
    /** Whole hours of the UTC+8 day. */
    tradingHours: { open: 0, close: 24 },

    messages: seedMessages(accounts),
    /** The event that people check in to. */
    activity: { id: '1935480127650349900', checkedIn: new Set<string>() },

    /** The newest published version of the app. */
    release: { version: '1.0.32', forced: false, notes: '' },
    /** Nothing while the document is missing. */
    features: allFeatures() as Features | null,
  };
};

export type World = ReturnType<typeof createWorld>;
