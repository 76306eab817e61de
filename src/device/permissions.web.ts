import { startSettings } from './start-settings.web';
import { system } from './system.web';
import type { PermissionName, Permissions, PermissionStatus } from './types';

/**
 * The outcome of a permission is what the user answers when asked: "limited", "denied", "blocked" or
 * "unavailable"; without one it is granted. `?simulate.CAMERA=blocked`
 */
const answers = new Map<string, PermissionStatus>(
  Object.entries(startSettings.simulate) as [string, PermissionStatus][],
);
const asked = new Set<PermissionName>();

const answer = (name: PermissionName) => answers.get(name) ?? 'granted';

export const permissions: Permissions = {
  check: async name => {
    const status = answer(name);
    if (status === 'unavailable') return status;
    if (!asked.has(name)) return 'denied';
    // Android tells of a blocked permission only when it is asked for
    return status === 'blocked' && system.os === 'android' ? 'denied' : status;
  },
  request: async names => {
    names.forEach(name => asked.add(name));
    return names.map(answer);
  },
  /** Whoever goes there allows what was blocked. */
  openSettings: async () => {
    for (const [name, status] of answers) if (status === 'blocked') answers.set(name, 'granted');
  },
};
