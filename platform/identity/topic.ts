import { topic } from '../base/topic';
import { closeToUnconfirmed } from './confirmation';
import { identityControls } from './controls';
import { RefusedChecks } from './four-factors';
import { identityRoutes } from './routes';

declare module '../base/world' {
  interface World {
    /** By the name of the check: whose face it was, and whether it fitted. */
    faceChecks: Map<string, { accountId: string; passed: boolean }>;
    refusedChecks: RefusedChecks;
    /** Ids of accounts whose owners have yet to confirm their identity. */
    unconfirmed: Set<string>;
  }
}

/** Who the users are, and the reviewer who looks at it. */
export const identity = topic({
  create: ({ clock }) => ({
    faceChecks: new Map(),
    refusedChecks: new RefusedChecks(() => clock.write().slice(0, 10)),
    unconfirmed: new Set<string>(),
  }),
  serve: closeToUnconfirmed,
  routes: identityRoutes,
  controls: identityControls,
  tasks: ({ accounts }) =>
    accounts.all
      .filter(
        ({ inReview, isCertified }) => isCertified === 2 || Object.values(inReview).some(Boolean),
      )
      .map(({ id, nickname }) => ({
        title: `Review: what ${nickname} handed in`,
        ways: [
          ['Allow', 'review', id],
          ['Refuse', 'review', id, false],
        ],
      })),
});
