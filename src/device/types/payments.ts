import type { Unsubscribe } from './system';

/** Country of the user's app store. */
export type Storefront = {
  /** Country code of the store account ("SGP"); empty when the store returns none. */
  query(): Promise<string>;
  /** Closes the connection opened by `query`. */
  close(): Promise<void>;
};

/** `pay` returns Alipay's result code: "9000" paid, "6001" cancelled, "8000" and "6004" unknown. */
export type Alipay = {
  useSandbox(sandbox: boolean): void;
  pay(orderText: string): Promise<string>;
};

export type StoreProduct = {
  id: string;
  title: string;
  /** Price as the store formats it: "¥ 6.00". */
  displayPrice: string;
  price: number;
  currency: string;
};

export type StoreTransaction = {
  id: string;
  productId: string;
  /** UUID of the buyer's account, as passed to `purchase`; missing from old transactions. */
  account?: string;
  /** Unix time in milliseconds. */
  date: number;
  /** Original store record, needed to finish the transaction. */
  raw: unknown;
};

export type StoreError = { code: string; message: string; productId?: string };

/** In-app purchases. Results arrive at the listeners, possibly only after the app was restarted. */
export type Store = {
  connect(): Promise<boolean>;
  close(): Promise<void>;
  products(ids: readonly string[]): Promise<StoreProduct[]>;
  /** Opens the store's payment sheet. `account` is a UUID that the transaction will carry. */
  purchase(id: string, account: string): Promise<void>;
  subscribe(
    onTransaction: (transaction: StoreTransaction) => void,
    onError: (error: StoreError) => void,
  ): Unsubscribe;
  /** Paid transactions that are not finished yet. */
  unfinished(): Promise<StoreTransaction[]>;
  /** Marks a transaction as delivered. */
  finish(transaction: StoreTransaction): Promise<void>;
};
