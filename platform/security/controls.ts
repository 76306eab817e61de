import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { createKey, oneTimeCodeNow } from './one-time-codes';

export const securityControls = (world: World) => {
  const find = (name?: string) => findAccount(world, name);
  return {
    /** What the account's authenticator app shows now. */
    oneTimeCode: (name?: string): string => oneTimeCodeNow(find(name), world.clock),

    /** Asks for one-time codes at login and for payments, or no longer. */
    requireOneTimeCodes: (name?: string, on = true) => {
      const account = find(name);
      const key = account.authenticator.key || createKey();
      account.authenticator = { key, on, login: on, pay: on };
    },
  };
};
