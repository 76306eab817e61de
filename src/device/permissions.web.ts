import { startSettings } from './start-settings.web';
import { system } from './system.web';
import type { PermissionName, Permissions, PermissionStatus } from './types/permissions';

/**
 * `?simulate.CAMERA=blocked` sets the outcome of a permission request: "limited", "denied",
 * "blocked" or "unavailable"; "granted" by default.
 */
const outcomes = new Map<string, PermissionStatus>(
  Object.entries(startSettings.simulate) as [string, PermissionStatus][],
);
const requested = new Set<PermissionName>();

const outcomeOf = (name: PermissionName) => outcomes.get(name) ?? 'granted';

export const permissions: Permissions = {
  check: async name => {
    const status = outcomeOf(name);
    if (status === 'unavailable') return status;
    if (!requested.has(name)) return 'denied';
    // Android reports a blocked permission only in response to a request
    return status === 'blocked' && system.os === 'android' ? 'denied' : status;
  },
  request: async names => {
    names.forEach(name => requested.add(name));
    return names.map(outcomeOf);
  },
  /** Simulates a user who allows all blocked permissions in the settings. */
  openSettings: async () => {
    for (const [name, status] of outcomes) if (status === 'blocked') outcomes.set(name, 'granted');
  },
};
