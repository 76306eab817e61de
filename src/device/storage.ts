import { createMMKV, type MMKV } from 'react-native-mmkv';
import { randomHex } from './random-hex';
import { secureStorage } from './secure-storage';
import type { KeyValueStorage } from './types/storage';

const KEY_NAME = 'storage-key';

/** AES-256 key of 32 characters, created once and kept in the secure storage. */
const encryptionKey = () => {
  const existing = secureStorage.getItem(KEY_NAME);
  if (existing) return existing;
  const key = randomHex(16);
  secureStorage.setItem(KEY_NAME, key);
  return key;
};

let opened: MMKV | undefined;
const store = () =>
  (opened ??= createMMKV({
    id: 'app',
    encryptionKey: encryptionKey(),
    encryptionType: 'AES-256',
  }));

export const keyValueStorage: KeyValueStorage = {
  getItem: key => store().getString(key) ?? null,
  setItem: (key, value) => store().set(key, value),
  removeItem: key => {
    store().remove(key);
  },
  getAllKeys: () => store().getAllKeys(),
  clear: () => store().clearAll(),
};
