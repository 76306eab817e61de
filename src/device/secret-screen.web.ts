import type { SecretScreen } from './types';

/** A browser cannot hide its page: journeys read here that a phone would. */
export const secretScreen: SecretScreen = {
  set: async isSecret => {
    document.documentElement.toggleAttribute('data-secret', isSecret);
  },
};
