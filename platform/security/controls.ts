import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { createKey, totpNow } from './totp';

export const securityControls = (world: World) => {
  const find = (name?: string) => findAccount(world, name);
  return {
    /** What the account's authenticator app shows now. */
    totpCode: (name?: string): string => totpNow(find(name), world.clock),

    /** Asks for TOTP codes at login and for payments, or no longer. */
    requireTotp: (name?: string, on = true) => {
      const account = find(name);
      const key = account.authenticator.key || createKey();
      account.authenticator = { key, on, login: on, pay: on };
    },
  };
};
