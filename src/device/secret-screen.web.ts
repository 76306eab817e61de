import type { SecretScreen } from './types/system';

/** Sets an attribute for the tests, as browsers cannot hide a page from screenshots. */
export const secretScreen: SecretScreen = {
  set: async isSecret => {
    document.documentElement.toggleAttribute('data-secret', isSecret);
  },
};
