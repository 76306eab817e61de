import * as SecureStore from 'expo-secure-store';
import type { SecureStorage } from './types';

export const secureStorage: SecureStorage = {
  getItem: key => SecureStore.getItem(key) || null,
  setItem: (key, value) => SecureStore.setItem(key, value),
  // an entry can be deleted only later, when a newer value may stand there
  removeItem: key => SecureStore.setItem(key, ''),
};
