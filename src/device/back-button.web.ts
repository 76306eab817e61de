import type { BackButton } from './types/interaction';

/**
 * Simulates the phone's back button with the browser's back button and the Escape key. A spare
 * history entry keeps the page open: going back consumes it, notifies the app and adds it again.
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
      const index = listeners.indexOf(listener);
      if (index >= 0) listeners.splice(index, 1);
    };
  },
};
