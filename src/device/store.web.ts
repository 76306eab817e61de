import { visitOtherApp } from './other-app.web';
import { startSettings } from './start-settings.web';
import { keyValueStorage } from './storage.web';
import type { Store, StoreError, StoreTransaction } from './types/payments';

const OUTCOMES = {
  paid: 'Pay',
  cancelled: 'Cancel',
  failed: 'Fail',
  silent: 'Close the app before the store answers',
};

/** Storage key of the unfinished transactions, which the store reports again after a restart. */
const UNFINISHED_KEY = 'simulated-store';
const readUnfinished = () =>
  JSON.parse(keyValueStorage.getItem(UNFINISHED_KEY) ?? '[]') as StoreTransaction[];
const saveUnfinished = (transactions: readonly StoreTransaction[]) =>
  keyValueStorage.setItem(UNFINISHED_KEY, JSON.stringify(transactions));

type Listener = {
  onTransaction: (transaction: StoreTransaction) => void;
  onError: (error: StoreError) => void;
};
const listeners = new Set<Listener>();

/** The number at the end of the product id is the price: "com.example.app.qel_68" costs 68. */
const priceOf = (id: string) => Number(/(\d+)$/.exec(id)?.[1] ?? 0);

export const store: Store = {
  connect: async () => startSettings.simulate.store !== 'offline',
  close: async () => {},
  products: async ids =>
    ids.map(id => ({
      id,
      title: `${priceOf(id)} QEL`,
      displayPrice: `¥${priceOf(id)}.00`,
      price: priceOf(id),
      currency: 'CNY',
    })),
  purchase: async (productId, account) => {
    const outcome = await visitOtherApp('store', 'App Store', OUTCOMES);
    if (outcome === 'cancelled' || outcome === 'failed') {
      const code = outcome === 'cancelled' ? 'user-cancelled' : 'purchase-error';
      listeners.forEach(({ onError }) => onError({ code, message: outcome, productId }));
      return;
    }
    const date = Date.now();
    const transaction = { id: `2000${date}`, productId, account, date, raw: null };
    saveUnfinished([...readUnfinished(), transaction]);
    if (outcome === 'paid') listeners.forEach(({ onTransaction }) => onTransaction(transaction));
  },
  subscribe: (onTransaction, onError) => {
    const listener = { onTransaction, onError };
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  unfinished: async () => readUnfinished(),
  finish: async ({ id }) => saveUnfinished(readUnfinished().filter(other => other.id !== id)),
};
