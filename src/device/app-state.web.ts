import type { Unsubscribe } from './types';

const listeners = new Set<(foreground: boolean) => void>();

/** A simulated app lies over this one. */
let covered = false;

export const isForeground = (): boolean => !covered && !document.hidden;

const tell = () => listeners.forEach(listener => listener(isForeground()));
document.addEventListener('visibilitychange', tell);

export const subscribeForeground = (listener: (foreground: boolean) => void): Unsubscribe => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** For the simulators of other apps. */
export const cover = (byOtherApp: boolean) => {
  covered = byOtherApp;
  tell();
};
