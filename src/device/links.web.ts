import { startSettings } from './start-settings.web';
import type { Links } from './types';

/** Set to "refused" for a phone on which nothing can open a link. */
const outcome = startSettings.simulate.links;

/** A link reaches the running app as a window event "app-link" whose detail is the address. */
export const links: Links = {
  open: async address => {
    if (outcome === 'refused') return false;
    window.open(address, '_blank', 'noopener');
    return true;
  },
  subscribe: listener => {
    const tell = (event: Event) => listener((event as CustomEvent<string>).detail);
    window.addEventListener('app-link', tell);
    return () => window.removeEventListener('app-link', tell);
  },
  initial: async () => startSettings.link ?? null,
};
