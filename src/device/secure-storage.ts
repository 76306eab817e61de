import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './types/storage';

export const secureStorage: SecureStorage = {
  getItem: key => SecureStore.getItem(key) || null,
  setItem: (key, value) => SecureStore.setItem(key, value),
  // overwritten, as deletion is asynchronous and could remove a newer value
  removeItem: key => SecureStore.setItem(key, ''),
};
