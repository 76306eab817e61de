import { Accounts } from './accounts';
import { Captchas } from './captchas';
import { Clock } from './clock';
import { Ids } from './ids';
import { seedAccounts, seedOrganisations } from './seeds';
import { SentCodes } from './sent-codes';
import { Sessions } from './sessions';

/** Everything that the platform knows. Each running platform has its own. */
export const createWorld = () => {
  const clock = new Clock();
  const accounts = new Accounts();
  seedAccounts(accounts);
  return {
    clock,
    ids: new Ids(),
    accounts,
    organisations: seedOrganisations(),
    sessions: new Sessions(),
    captchas: new Captchas(),
    sentCodes: new SentCodes(() => clock.write()),
    /** People from outside who may create an account, by ticket. */
    tickets: new Map<string, { network: 'wechat' | 'netCard'; person: string }>(),
    /** Calls that wait for a one-time code, by account and batch. */
    stepUps: new Set<string>(),
  };
};

export type World = ReturnType<typeof createWorld>;
