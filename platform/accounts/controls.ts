import type { LoginResponse } from '@/features/login/api';
import type { World } from '../base/world';
import { totpNow } from '../security/totp';
import { findAccount } from './find-account';
import type { Session } from './sessions';
import { startLogin } from './user-record';

export const accountControls = (world: World) => {
  const { accounts, sessions } = world;
  const find = (name?: string) => findAccount(world, name);

  return {
    /** Accounts that can log in, with their current TOTP codes. */
    accounts: () =>
      accounts.all
        .filter(({ isDeleted }) => !isDeleted)
        .map(account => ({ ...account, totpCode: totpNow(account, world.clock) })),

    /** Starts a login without the app, and returns the same data as a login endpoint. */
    logIn: (name?: string): LoginResponse => startLogin(world, find(name)),

    /** Current logins, which `restoreLogins` can continue after a restart. */
    logins: (): readonly Session[] => sessions.all,

    restoreLogins: (logins: readonly Session[]) =>
      logins
        .filter(({ accountId }) => accounts.byId(accountId))
        .forEach(login => sessions.add(login)),

    /** Ends all logins of an account, whose next request then gets HTTP 401. */
    endLogin: (name?: string) => sessions.end(find(name).id),
  };
};
