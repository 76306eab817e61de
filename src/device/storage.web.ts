import type { KeyValueStorage } from './types/storage';

const own = () => Object.keys(window.localStorage).filter(key => !key.startsWith('secure/'));

export const keyValueStorage: KeyValueStorage = {
  getItem: key => window.localStorage.getItem(key),
  setItem: (key, value) => window.localStorage.setItem(key, value),
  removeItem: key => window.localStorage.removeItem(key),
  getAllKeys: own,
  clear: () => own().forEach(key => window.localStorage.removeItem(key)),
};
