import { findAccount } from '../accounts/find-account';
import type { World } from '../base/world';
import { REFUSED_CHECKS_A_DAY } from './four-factors';
import { finishReview } from './review';

export const identityControls = (world: World) => ({
  /**
   * Approves or refuses everything that an account has submitted: nickname, avatar and identity.
   */
  review: (name?: string, allow = true, reason = '证件照片不清晰') =>
    finishReview(world, findAccount(world, name), allow, reason),

  /** Uses up the account's identity checks for today. */
  useUpChecks: (name?: string) =>
    world.refusedChecks.add(findAccount(world, name), REFUSED_CHECKS_A_DAY),

  /** Blocks withdrawals until the account's owner has confirmed their identity. */
  askToConfirmIdentity: (name?: string) => {
    world.unconfirmed.add(findAccount(world, name).id);
  },
});
