import { Accounts } from './accounts';
import { Clock } from './clock';
import { Ids } from './ids';
import { seedAccounts, seedOrganisations } from './seeds';
import { Sessions } from './sessions';

export type Organisation = { id: string; name: string; inviteCode: string };

/** Everything that the platform knows. Each running platform has its own. */
export const createWorld = () => {
  const accounts = new Accounts();
  seedAccounts(accounts);
  return {
    clock: new Clock(),
    ids: new Ids(),
    accounts,
    sessions: new Sessions(),
    organisations: seedOrganisations(),
  };
};

export type World = ReturnType<typeof createWorld>;
