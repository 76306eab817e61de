import { endConnection, getStorefront, initConnection } from 'expo-iap';
import type { Storefront } from './types';

export const storefront: Storefront = {
  query: async () => {
    await initConnection();
    return getStorefront();
  },
  close: async () => {
    await endConnection();
  },
};
