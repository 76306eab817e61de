import { log } from '@/core/log';
import { pause } from '@/core/pause';
import { store } from '@/device/store';
import type { StoreProduct } from '@/device/types/payments';
import { getAppleProductPage } from '../api';
import { connect } from './connection';

/** App Store ids of the QEL packages, named after their prices. */
export const productIds = ['6', '18', '68', '128', '327', '648'].map(
  price => `com.brellonix.app.qel_${price}`,
);

export type IAPProduct = StoreProduct & { inventory: number };

const RETRY_MS = 1000;
const MAX_TRIES = 3;

const readStore = async (tries = MAX_TRIES): Promise<StoreProduct[]> => {
  try {
    return await store.products(productIds);
  } catch (problem) {
    // the store's native library occasionally fails with this error
    if (tries <= 1 || !String(problem).includes('std::runtime_error')) throw problem;
    await pause(RETRY_MS);
    return readStore(tries - 1);
  }
};

/** Store products with their stock on the platform; empty if the store or the platform does not respond. */
export const getProducts = async (): Promise<IAPProduct[]> => {
  try {
    if (!(await connect())) return [];
    const products = await readStore();
    const [, page] = await getAppleProductPage({ current: 1, size: 100 });
    if (!page) return [];
    const stock = Array.isArray(page.records) ? page.records : [];
    return products.map(product => ({
      ...product,
      inventory: stock.find(row => row?.productAppleId === product.id)?.remainStock || 0,
    }));
  } catch (problem) {
    log('Loading the products failed', problem);
    return [];
  }
};
