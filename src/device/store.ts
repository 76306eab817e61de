import * as Iap from 'expo-iap';
import type { Store, StoreTransaction } from './types/payments';

/** Account UUID in lower case, as the App Store returns it in capitals. */
const accountOf = (purchase: Iap.Purchase) => {
  const account =
    'appAccountToken' in purchase
      ? purchase.appAccountToken
      : 'obfuscatedAccountIdAndroid' in purchase && purchase.obfuscatedAccountIdAndroid;
  return account ? account.toLowerCase() : undefined;
};

const read = (purchase: Iap.Purchase): StoreTransaction => ({
  id: purchase.id,
  account: accountOf(purchase),
  productId: purchase.productId,
  date: purchase.transactionDate,
  raw: purchase,
});

export const store: Store = {
  connect: async () => Boolean(await Iap.initConnection()),
  close: async () => {
    await Iap.endConnection();
  },
  products: async ids => {
    const found = (await Iap.fetchProducts({ skus: [...ids], type: 'in-app' })) ?? [];
    return found.map(({ id, title, displayPrice, price, currency }) => ({
      id,
      title,
      displayPrice,
      price: price ?? 0,
      currency,
    }));
  },
  purchase: async (sku, account) => {
    const apple = {
      sku,
      quantity: 1,
      appAccountToken: account,
      andDangerouslyFinishTransactionAutomatically: false,
    };
    const google = { skus: [sku], obfuscatedAccountId: account };
    await Iap.requestPurchase({ request: { apple, google }, type: 'in-app' });
  },
  subscribe: (onTransaction, onError) => {
    const subscriptions = [
      // buying a product again delivers its unfinished transaction, which the package would drop as a duplicate
      Iap.purchaseUpdatedListener(purchase => onTransaction(read(purchase)), {
        dedupeTransactionIOS: false,
      }),
      Iap.purchaseErrorListener(({ code, message, productId }) =>
        onError({ code: code ?? '', message, productId: productId ?? undefined }),
      ),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  },
  unfinished: async () => ((await Iap.getPendingTransactionsIOS()) ?? []).map(read),
  finish: async ({ raw }) => {
    await Iap.finishTransaction({ purchase: raw as Iap.Purchase, isConsumable: true });
  },
};
