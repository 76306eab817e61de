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
    /** Who can log in, and how. */
    accounts: () =>
      accounts.all
        .filter(({ isDeleted }) => !isDeleted)
        .map(account => ({ ...account, totpCode: totpNow(account, world.clock) })),

    /** Logs an account in beside the app, and answers as a login does. */
    logIn: (name?: string): LoginResponse => startLogin(world, find(name)),

    /** Who is logged in: for `restoreLogins` of the platform that takes this one's place. */
    logins: (): readonly Session[] => sessions.all,

    restoreLogins: (logins: readonly Session[]) =>
      logins
        .filter(({ accountId }) => accounts.byId(accountId))
        .forEach(login => sessions.add(login)),

    /** Ends all logins of an account: its next request gets HTTP 401. */
    endLogin: (name?: string) => sessions.end(find(name).id),
  };
};
