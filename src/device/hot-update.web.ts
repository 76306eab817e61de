import { startSettings } from './start-settings.web';
import type { HotUpdateClient } from './types/system';

/** `?simulate.update=` takes "available", "none" or "offline"; without it, updates are disabled. */
const outcome = startSettings.simulate.update;

export const hotUpdateClient: HotUpdateClient | undefined = outcome
  ? {
      isAvailable: async () => {
        if (outcome === 'offline') throw new Error('The update service cannot be reached');
        return outcome === 'available';
      },
      apply: async () => {
        const address = new URL(window.location.href);
        address.searchParams.set('simulate.update', 'none');
        window.location.replace(address);
      },
    }
  : undefined;
