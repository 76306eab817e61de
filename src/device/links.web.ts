import { startSettings } from './start-settings.web';
import type { Links } from './types/interaction';

/** `?simulate.links=refused` simulates a phone that cannot open links. */
const outcome = startSettings.simulate.links;

/**
 * A window event "app-link" with an address as its detail simulates a link opened while the app
 * runs.
 */
export const links: Links = {
  open: async address => {
    if (outcome === 'refused') return false;
    window.open(address, '_blank', 'noopener');
    return true;
  },
  subscribe: listener => {
    const notify = (event: Event) => listener((event as CustomEvent<string>).detail);
    window.addEventListener('app-link', notify);
    return () => window.removeEventListener('app-link', notify);
  },
  initial: async () => startSettings.link ?? null,
  forget: () => {
    const address = new URL(window.location.href);
    address.searchParams.delete('link');
    window.history.replaceState(window.history.state, '', address);
  },
};
