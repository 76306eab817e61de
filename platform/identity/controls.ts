import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';

export const identityControls = (world: World) => ({
  /** The reviewer allows or refuses what an account has handed in: its name, picture and identity. */
  review: (name?: string, allow = true) => {
    const account = findAccount(world, name);
    if (allow) Object.assign(account, account.inReview);
    account.inReview = {};
    if (account.isCertified === 2) account.isCertified = allow ? 1 : 0;
  },
});
