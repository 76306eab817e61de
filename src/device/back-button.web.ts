import type { BackButton } from './types';

/**
 * The browser's own back button and the Escape key stand in for the phone's button. A spare history
 * entry keeps the page open: going back lands on it, is told to the app, and is put in place again.
 */
const listeners: (() => boolean)[] = [];

const press = () => {
  for (const listener of [...listeners].reverse()) if (listener()) return;
};

const keepSpare = () => {
  if (window.history.state !== 'spare') window.history.pushState('spare', '');
};

const watch = () => {
  keepSpare();
  window.addEventListener('popstate', () => {
    keepSpare();
    press();
  });
  window.addEventListener('keydown', event => {
    if (event.key === 'Escape') press();
  });
};

let watching = false;

export const backButton: BackButton = {
  subscribe: listener => {
    if (!watching) {
      watching = true;
      watch();
    }
    listeners.push(listener);
    return () => {
      const place = listeners.indexOf(listener);
      if (place >= 0) listeners.splice(place, 1);
    };
  },
};
