import { startSettings } from './start-settings.web';
import type { Storefront } from './types/payments';

/**
 * `?simulate.storefront=` takes a country code, "offline", or "hanging" for a store that never
 * answers.
 */
const outcome = startSettings.simulate.storefront ?? 'CHN';

export const storefront: Storefront = {
  query: async () => {
    if (outcome === 'offline') throw new Error('The store cannot be reached');
    return outcome === 'hanging' ? new Promise<never>(() => {}) : outcome;
  },
  close: async () => {},
};
