import { startSettings } from './start-settings.web';
import type { PushClient, PushEvent, PushListeners } from './types/push';

/**
 * `?simulate.push=` takes "offline", "unregistered" (the device gets no id) or "off" (notifications
 * disabled).
 */
const outcome = startSettings.simulate.push;

let listeners: PushListeners | undefined;

/**
 * `dispatchEvent(new CustomEvent('app-push', { detail }))` simulates a notification or a press on
 * it.
 */
window.addEventListener('app-push', event => {
  listeners?.onNotification((event as CustomEvent<PushEvent>).detail);
});

export const push: PushClient = {
  prepare: () => {},
  subscribe: given => {
    listeners = given;
  },
  start: () => void setTimeout(() => listeners?.onConnection(outcome !== 'offline')),
  registrationId: async () => (outcome === 'unregistered' ? '' : 'simulated-device'),
  setAlias: () => {},
  deleteAlias: () => {},
  setTags: () => {},
  isEnabled: async () => outcome !== 'off',
  clearBadge: () => {},
};
