import type { Unsubscribe } from './types/system';

const listeners = new Set<(foreground: boolean) => void>();

/** True while a simulated app covers this one. */
let covered = false;

export const isForeground = (): boolean => !covered && !document.hidden;

const notify = () => listeners.forEach(listener => listener(isForeground()));
document.addEventListener('visibilitychange', notify);

export const subscribeForeground = (listener: (foreground: boolean) => void): Unsubscribe => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Called by the simulators of other apps. */
export const cover = (byOtherApp: boolean) => {
  covered = byOtherApp;
  notify();
};
