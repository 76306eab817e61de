import type { SecureStorage } from './types';

/** Kept apart from the other values, so that clearing those leaves the login as it does on a phone. */
const named = (key: string) => `secure/${key}`;

export const secureStorage: SecureStorage = {
  getItem: key => window.localStorage.getItem(named(key)),
  setItem: (key, value) => window.localStorage.setItem(named(key), value),
  removeItem: key => window.localStorage.removeItem(named(key)),
};
