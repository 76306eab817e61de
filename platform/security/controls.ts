import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { createKey, totpNow, skipUsedTotpCode } from './totp';

export const securityControls = (world: World) => {
  const find = (name?: string) => findAccount(world, name);
  return {
    /**
     * Next valid code of the account's authenticator app. Advances the clock if the current code
     * has been used.
     */
    totpCode: (name?: string): string => {
      const account = find(name);
      skipUsedTotpCode(account, world.clock);
      return totpNow(account, world.clock);
    },

    /** Enables or disables TOTP codes for logins and payments. */
    requireTotp: (name?: string, on = true) => {
      const account = find(name);
      const key = account.authenticator.key || createKey();
      account.authenticator = { ...account.authenticator, key, on, login: on, pay: on };
    },
  };
};
