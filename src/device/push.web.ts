import { startSettings } from './start-settings.web';
import type { PushClient, PushEvent, PushListeners } from './types';

/** The outcome is "offline", "unregistered" for a device that gets no id, or "off" for notifications. */
const outcome = startSettings.simulate.push;

let listeners: PushListeners | undefined;

/** `dispatchEvent(new CustomEvent('app-push', { detail }))` stands for a notification or its press. */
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
