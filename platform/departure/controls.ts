import type { Migration } from '../accounts/accounts';
import { findAccount } from '../accounts/find-account';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';

export const departureControls = (world: World) => ({
  /** Asks an account to move to another organisation. Status 5: the move waits until open orders are settled. */
  offerMigration: (name?: string, status: Migration['status'] = 1) => {
    const { clock, ids, organisations } = world;
    const account = findAccount(world, name);
    const target = organisations.find(({ id }) => id !== account.organisationId);
    account.migration = {
      id: ids.next(),
      organisationId: target?.id ?? account.organisationId,
      deadline: clock.now() + 3 * DAY_MS,
      status,
    };
    const { id: accountId, migration } = account;
    world.messages.push({ accountId, type: 54, businessId: migration.id });
  },
});
