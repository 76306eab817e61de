import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { createKey, totpNow, waitForTotpCode } from './totp';

export const securityControls = (world: World) => {
  const find = (name?: string) => findAccount(world, name);
  return {
    /** The next code of the account's authenticator app; the clock moves on where the last one was used. */
    totpCode: (name?: string): string => {
      const account = find(name);
      waitForTotpCode(account, world.clock);
      return totpNow(account, world.clock);
    },

    /** Asks for TOTP codes at login and for payments, or no longer. */
    requireTotp: (name?: string, on = true) => {
      const account = find(name);
      const key = account.authenticator.key || createKey();
      account.authenticator = { ...account.authenticator, key, on, login: on, pay: on };
    },
  };
};
