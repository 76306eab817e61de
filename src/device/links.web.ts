import { startSettings } from './start-settings.web';
import type { Links } from './types';

/** A link reaches the running app as a window event "app-link" whose detail is the address. */
export const links: Links = {
  open: async address => window.open(address, '_blank', 'noopener') !== undefined,
  subscribe: listener => {
    const tell = (event: Event) => listener((event as CustomEvent<string>).detail);
    window.addEventListener('app-link', tell);
    return () => window.removeEventListener('app-link', tell);
  },
  initial: async () => startSettings.link ?? null,
};
