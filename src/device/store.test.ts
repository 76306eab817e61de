import { store } from './store';

type Purchase = { id: string; productId: string };

/** Native module, which drops repeated purchases by default. */
const mockNative = {
  dropsRepeated: true,
  known: new Set<string>(),
  listener: (_: Purchase) => {},
  buy(purchase: Purchase) {
    if (!mockNative.dropsRepeated || !mockNative.known.has(purchase.id))
      mockNative.listener(purchase);
    mockNative.known.add(purchase.id);
  },
};
jest.mock('expo-modules-core', () => {
  const actual = jest.requireActual<typeof import('expo-modules-core')>('expo-modules-core');
  const iap = {
    addListener: (event: string, listener: (purchase: Purchase) => void) => {
      if (event === 'purchase-updated') mockNative.listener = listener;
      return { remove: () => {} };
    },
    setPurchaseUpdatedListenerOptions: async (options: { dedupeTransactionIOS: boolean }) => {
      mockNative.dropsRepeated = options.dedupeTransactionIOS;
    },
  };
  return {
    ...actual,
    requireNativeModule: (name: string) =>
      name === 'ExpoIap' ? iap : actual.requireNativeModule(name),
  };
});

test('an unfinished purchase arrives again when its product is bought again', () => {
  const received: string[] = [];
  store.subscribe(
    ({ id }) => received.push(id),
    () => {},
  );
  const unfinished = { id: '1', productId: 'com.brellonix.app.qel_6' };
  mockNative.buy(unfinished);
  mockNative.buy(unfinished);
  expect(received).toEqual(['1', '1']);
});
