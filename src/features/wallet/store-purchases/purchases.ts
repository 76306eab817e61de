import { log } from '@/core/log';
import { pause } from '@/core/pause';
import { Storage } from '@/core/storage';
import { isObject } from '@/core/type-guards';
import { store } from '@/device/store';
import type { StoreProduct, StoreTransaction } from '@/device/types';
import {
  compensateAppleOrder,
  createAppleOrder,
  getAppleProductPage,
  updateAppleOrder,
} from '../api';
import { storeAccount } from './store-account';

/** What the App Store offers of QEL. */
export const productIds = ['6', '18', '68', '128', '327', '648'].map(
  price => `com.brellonix.app.qel_${price}`,
);

export type IAPProduct = StoreProduct & { inventory: number };

/** The platform's orders of purchases that are not over yet; the store knows nothing of them. */
const ORDER_KEY = 'APPLE_ORDER_NO';
type LocalOrder = {
  orderNo: string;
  /** Whose order it is; the first versions did not keep that. */
  account?: string;
  productId?: string;
  /** What was reported for it without an answer yet: whatever follows must name the same order. */
  transactionId?: string;
};

const isOrder = (kept: unknown): kept is LocalOrder =>
  isObject(kept) && typeof (kept as LocalOrder).orderNo === 'string';

const readOrders = async (): Promise<LocalOrder[]> => {
  const kept = await Storage.get<unknown>(ORDER_KEY);
  if (Array.isArray(kept)) return kept.filter(isOrder);
  if (isOrder(kept)) return [kept];
  // the first versions kept the number alone
  return kept && !isObject(kept) ? [{ orderNo: String(kept) }] : [];
};

const keepOrders = (orders: readonly LocalOrder[]) =>
  orders.length ? Storage.set(ORDER_KEY, orders) : Storage.remove(ORDER_KEY);

const isOf = (account: string) => (order: LocalOrder) => (order.account ?? account) === account;

/** One order of each account at a time waits for its payment. */
const openOrder = async (productId: string, account: string): Promise<LocalOrder | undefined> => {
  const [, orderNo] = await createAppleOrder(productId);
  if (!orderNo) return undefined;
  const order = { orderNo: String(orderNo), productId, account };
  const isOwn = isOf(account);
  const others = (await readOrders()).filter(known => known.transactionId || !isOwn(known));
  await keepOrders([...others, order]);
  return order;
};

/** Writes what was reported for an order; nothing when the platform has refused that. */
const note = async (order: LocalOrder, transactionId?: string) => {
  const others = (await readOrders()).filter(({ orderNo }) => orderNo !== order.orderNo);
  await keepOrders([...others, { ...order, transactionId }]);
};

const OTHERS = 'others';

const findOrder = (known: readonly LocalOrder[], { id, productId }: StoreTransaction) =>
  known.find(({ transactionId }) => transactionId === id) ??
  known.find(other => !other.transactionId && (other.productId ?? productId) === productId);

/**
 * The order that a transaction pays for. One whose order is lost gets another. There is none for what another
 * account has paid: it stays unfinished until its owner is back.
 */
const orderFor = async (transaction: StoreTransaction, account: string) => {
  const known = await readOrders();
  const own = findOrder(known.filter(isOf(account)), transaction);
  // without the store's word the order tells whose it is
  const owner = transaction.account ?? (own ? account : findOrder(known, transaction)?.account);
  if (owner !== undefined && owner !== account) return OTHERS;
  return own ?? openOrder(transaction.productId, account);
};

let lastTurn: Promise<unknown> = Promise.resolve();

/** The store may tell of several payments at once: what reads and writes the orders takes turns. */
const inTurn = <Outcome>(act: () => Promise<Outcome>) => {
  const turn = lastTurn.then(act);
  lastTurn = turn.catch(() => undefined);
  return turn;
};

/** After its connection the store needs a moment before it answers. */
const STARTING_MS = 500;
const RETRY_MS = 1000;
const TRIES = 3;

let connection: Promise<boolean> | undefined;

/** Whoever asks meanwhile shares the attempt; a failed one is forgotten. */
const connect = () =>
  (connection ??= store.connect().then(
    async connected => {
      if (connected) await pause(STARTING_MS);
      else connection = undefined;
      return connected;
    },
    problem => {
      log('The store cannot be reached', problem);
      connection = undefined;
      return false;
    },
  ));

const readStore = async (tries = TRIES): Promise<StoreProduct[]> => {
  try {
    return await store.products(productIds);
  } catch (problem) {
    // the store's own library stumbles now and then
    if (tries <= 1 || !String(problem).includes('std::runtime_error')) throw problem;
    await pause(RETRY_MS);
    return readStore(tries - 1);
  }
};

/** The store's products with what the platform has left of them; none when either does not answer. */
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
    log('The products did not come', problem);
    return [];
  }
};

/** Why a paid transaction could not be credited; `isOthers` when another account has paid it. */
type Report = { done: true } | { done: false; reason?: string; isOthers?: boolean };

const reports = new Map<string, Promise<Report>>();

const send = async (transaction: StoreTransaction, isQuiet: boolean): Promise<Report> => {
  const order = await orderFor(transaction, storeAccount());
  if (!order) return { done: false };
  if (order === OTHERS) return { done: false, isOthers: true };
  await note(order, transaction.id);
  const options = isQuiet ? { ignoreError: true } : undefined;
  const time = String(transaction.date);
  const [refused] = await updateAppleOrder(order.orderNo, transaction.id, time, options);
  if (refused) {
    const [failure] = await compensateAppleOrder(order.orderNo, transaction.id, options);
    if (failure) {
      // without an answer the platform may have credited it all the same
      const isRefused = failure.code !== undefined;
      if (isRefused) await note(order);
      return { done: false, reason: failure.msg };
    }
  }
  try {
    await store.finish(transaction);
    await keepOrders((await readOrders()).filter(({ orderNo }) => orderNo !== order.orderNo));
  } catch (problem) {
    log('The store did not take the end of a purchase', problem);
  }
  return { done: true };
};

/**
 * Has the platform credit a paid transaction, once however often the store tells of it. One that failed can be
 * tried again.
 */
export const report = (transaction: StoreTransaction, isQuiet: boolean) => {
  const known = reports.get(transaction.id);
  if (known) return known;
  const running = inTurn(() => send(transaction, isQuiet))
    .catch((problem): Report => {
      log('A purchase could not be reported', problem);
      return { done: false };
    })
    .then(outcome => {
      if (!outcome.done) reports.delete(transaction.id);
      return outcome;
    });
  reports.set(transaction.id, running);
  return running;
};

/**
 * Credits what was paid earlier; tells which transactions came to their end, and whether something that this
 * account has paid for still waits.
 */
export const recover = async () => {
  const recovered: StoreTransaction[] = [];
  let isWaiting = false;
  const unfinished = (await connect()) ? await store.unfinished().catch(() => []) : [];
  for (const transaction of unfinished) {
    const outcome = await report(transaction, true);
    if (outcome.done) recovered.push(transaction);
    else if (!outcome.isOthers) isWaiting = true;
  }
  return { recovered, isWaiting };
};

/**
 * Opens the store's sheet for an order of the platform, unless the user has left meanwhile. Its outcome comes as
 * an event of the store.
 */
export const buy = async (
  productId: string,
  isWanted: () => boolean,
): Promise<'asked' | 'no order' | 'refused'> => {
  const account = storeAccount();
  if (!(await inTurn(() => openOrder(productId, account)))) return 'no order';
  try {
    if (!(await connect()) || !isWanted()) return 'refused';
    await store.purchase(productId, account);
    return 'asked';
  } catch (problem) {
    log('The store refused a purchase', problem);
    return 'refused';
  }
};
