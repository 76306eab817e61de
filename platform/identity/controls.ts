import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { REFUSED_CHECKS_A_DAY } from './four-factors';
import { decide } from './review';

export const identityControls = (world: World) => ({
  /** The reviewer allows or refuses what an account has handed in: its name, picture and identity. */
  review: (name?: string, allow = true, reason = '证件照片不清晰') =>
    decide(world, findAccount(world, name), allow, reason),

  /** The account has used up the checks of its identity for today. */
  useUpChecks: (name?: string) =>
    world.refusedChecks.add(findAccount(world, name), REFUSED_CHECKS_A_DAY),

  /** Withdrawals stay closed to the account until its owner has confirmed their identity. */
  askToConfirmIdentity: (name?: string) => {
    world.unconfirmed.add(findAccount(world, name).id);
  },
});
