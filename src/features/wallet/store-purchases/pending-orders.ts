import { Storage } from '@/core/storage';
import { isObject } from '@/core/type-guards';
import type { StoreTransaction } from '@/device/types/payments';
import { createAppleOrder } from '../api';

/** Storage key of the platform's orders for unfinished purchases. The store does not know these orders. */
const ORDER_KEY = 'APPLE_ORDER_NO';

type PendingOrder = {
  orderNo: string;
  /** Account that created the order; missing in orders stored by the first app versions. */
  account?: string;
  productId?: string;
  /** Transaction reported for this order, with an unknown outcome. Retries must report the same order. */
  transactionId?: string;
};

const isOrder = (value: unknown): value is PendingOrder =>
  isObject(value) && typeof (value as PendingOrder).orderNo === 'string';

const readOrders = async (): Promise<PendingOrder[]> => {
  const stored = await Storage.get<unknown>(ORDER_KEY);
  if (Array.isArray(stored)) return stored.filter(isOrder);
  if (isOrder(stored)) return [stored];
  // the first app versions stored only the order number
  return stored && !isObject(stored) ? [{ orderNo: String(stored) }] : [];
};

const storeOrders = (orders: readonly PendingOrder[]) =>
  orders.length ? Storage.set(ORDER_KEY, orders) : Storage.remove(ORDER_KEY);

const isOwnedBy = (account: string) => (order: PendingOrder) =>
  (order.account ?? account) === account;

/** Creates an order. It replaces the account's previous order, unless a transaction was reported for that. */
export const createOrder = async (
  productId: string,
  account: string,
): Promise<PendingOrder | undefined> => {
  const [, orderNo] = await createAppleOrder(productId);
  if (!orderNo) return undefined;
  const order = { orderNo: String(orderNo), productId, account };
  const isOwn = isOwnedBy(account);
  const others = (await readOrders()).filter(known => known.transactionId || !isOwn(known));
  await storeOrders([...others, order]);
  return order;
};

export const removeOrder = async (orderNo: string) =>
  storeOrders((await readOrders()).filter(other => other.orderNo !== orderNo));

/** Stores which transaction was reported for an order; undefined after the platform has refused it. */
export const setTransaction = async (order: PendingOrder, transactionId?: string) => {
  const others = (await readOrders()).filter(({ orderNo }) => orderNo !== order.orderNo);
  await storeOrders([...others, { ...order, transactionId }]);
};

const findOrder = (orders: readonly PendingOrder[], { id, productId }: StoreTransaction) =>
  orders.find(({ transactionId }) => transactionId === id) ??
  orders.find(other => !other.transactionId && (other.productId ?? productId) === productId);

/**
 * Finds the order that a transaction pays for, or creates one if it is missing. Returns "other account" for a
 * transaction of another account: it stays unfinished until that account logs in again.
 */
export const orderFor = async (transaction: StoreTransaction, account: string) => {
  const orders = await readOrders();
  const own = findOrder(orders.filter(isOwnedBy(account)), transaction);
  // if the store does not name the account, the stored order does
  const owner = transaction.account ?? (own ? account : findOrder(orders, transaction)?.account);
  if (owner !== undefined && owner !== account) return 'other account';
  return own ?? createOrder(transaction.productId, account);
};
