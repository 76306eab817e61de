/*
 * Adds identity verification to the world: the state for face checks, refused checks and pending
 * confirmations, together with the middleware, routes and controls that share it. The fields
 * returned by `create` have to match the `World` declaration here.
 */
import { topic } from '../base/topic';
import { blockUnconfirmed } from './confirmation';
import { identityControls } from './controls';
import { RefusedChecks } from './four-factors';
import { identityRoutes } from './routes';

declare module '../base/world' {
  interface World {
    /** Face checks by id. */
    faceChecks: Map<string, { accountId: string; passed: boolean }>;
    refusedChecks: RefusedChecks;
    /** Ids of accounts that have to confirm their identity. */
    unconfirmed: Set<string>;
  }
}

/** Identity verification and reviews. */
export const identity = topic({
  // The day is passed as a function and read anew for each count, so the limit starts afresh as
  // soon as the first ten characters of the written time change.
  create: ({ clock }) => ({
    faceChecks: new Map(),
    refusedChecks: new RefusedChecks(() => clock.write().slice(0, 10)),
    unconfirmed: new Set<string>(),
  }),
  serve: blockUnconfirmed,
  routes: identityRoutes,
  controls: identityControls,
  // Tasks are derived from the accounts' state, so they vanish once `finishReview` has emptied
  // `inReview` and left state 2. The second item of an action is the name of a control and the
  // rest are its arguments; "Approve" relies on `allow` being true by default.
  tasks: ({ accounts }) =>
    accounts.all
      .filter(
        ({ inReview, isCertified }) => isCertified === 2 || Object.values(inReview).some(Boolean),
      )
      .map(({ id, nickname }) => ({
        title: `Review submissions of ${nickname}`,
        actions: [
          ['Approve', 'review', id],
          ['Refuse', 'review', id, false],
        ],
      })),
});
