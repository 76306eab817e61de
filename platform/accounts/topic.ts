import { topic } from '../base/topic';
import { Accounts } from './accounts';
import { accountControls } from './controls';
import { followingRoutes } from './following';
import type { Organisation } from './organisations';
import { accountRoutes } from './routes';
import { seedAccounts, seedAvatars, seedOrganisations } from './seeds';
import { Sessions } from './sessions';

declare module '../base/world' {
  interface World {
    accounts: Accounts;
    organisations: Organisation[];
    sessions: Sessions;
  }
}

/** User accounts and their logins. */
export const accounts = topic({
  create: () => ({
    accounts: new Accounts(),
    organisations: seedOrganisations(),
    sessions: new Sessions(),
  }),
  seed: ({ accounts: people, files, address }) => {
    seedAccounts(people);
    seedAvatars(people, files, address);
  },
  routes: api => {
    accountRoutes(api);
    followingRoutes(api);
  },
  controls: accountControls,
});
