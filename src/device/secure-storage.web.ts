import type { SecureStorage } from './types/storage';

/** Prefixed, so that clearing the general storage keeps the login, as on a phone. */
const prefixed = (key: string) => `secure/${key}`;

export const secureStorage: SecureStorage = {
  getItem: key => window.localStorage.getItem(prefixed(key)),
  setItem: (key, value) => window.localStorage.setItem(prefixed(key), value),
  removeItem: key => window.localStorage.removeItem(prefixed(key)),
};
