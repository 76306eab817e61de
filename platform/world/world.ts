import { Accounts } from './accounts';
import { Captchas } from './captchas';
import { Clock } from './clock';
import { allFeatures, type Features } from './features';
import { Files } from './files';
import { Ids } from './ids';
import { Ledger } from './ledger';
import { ObjectStore } from './object-store';
import type { Order } from './orders';
import {
  seedAccounts,
  seedAvatars,
  seedLedger,
  seedMessages,
  seedOrganisations,
  seedPairs,
} from './seeds';
import { SentCodes } from './sent-codes';
import { Sessions } from './sessions';
import { StepUps } from './step-ups';

/** Everything that the platform knows. Each running platform has its own, and `address` of its own. */
export const createWorld = (address: string) => {
  const clock = new Clock();
  const ids = new Ids();
  const accounts = new Accounts();
  const ledger = new Ledger(clock, ids);
  const files = new Files();
  seedAccounts(accounts);
  seedAvatars(accounts, files, address);
  seedLedger(ledger, accounts);
  return {
    address,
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

    files,
    objectStore: new ObjectStore(clock),

    ledger,
    pairs: seedPairs(),
    /** Newest first. */
    orders: [] as Order[],
    /** Whole hours of the UTC+8 day. */
    tradingHours: { open: 0, close: 24 },

    messages: seedMessages(accounts),
    /** The event that people check in to. */
    activity: { id: ids.next(), checkedIn: new Set<string>() },

    /** The newest published version of the app. */
    release: { version: '1.0.32', forced: false, notes: '' },
    /** Nothing while the document is missing. */
    features: allFeatures() as Features | null,
  };
};

export type World = ReturnType<typeof createWorld>;
