import { endConnection, getStorefront, initConnection } from 'expo-iap';
import type { Storefront } from './types/payments';

export const storefront: Storefront = {
  query: async () => {
    await initConnection();
    return getStorefront();
  },
  close: async () => {
    await endConnection();
  },
};
