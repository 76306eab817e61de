import { log } from '@/core/log';
import { store } from '@/device/store';
import type { StoreTransaction } from '@/device/types/payments';
import { compensateAppleOrder, updateAppleOrder } from '../api';
import { connect } from './connection';
import { createOrder, orderFor, removeOrder, setTransaction } from './pending-orders';
import { storeAccount } from './store-account';

let lastTask: Promise<unknown> = Promise.resolve();

/** Runs tasks one after another: the store can report several payments at once, and all change the stored orders. */
const enqueue = <Outcome>(task: () => Promise<Outcome>) => {
  const outcome = lastTask.then(task);
  lastTask = outcome.catch(() => undefined);
  return outcome;
};

/** Outcome of crediting a paid transaction. `isOthers` is set if another account has paid it. */
type Report = { done: true } | { done: false; reason?: string; isOthers?: boolean };

const reports = new Map<string, Promise<Report>>();

const send = async (transaction: StoreTransaction, isQuiet: boolean): Promise<Report> => {
  const order = await orderFor(transaction, storeAccount());
  if (!order) return { done: false };
  if (order === 'other account') return { done: false, isOthers: true };
  await setTransaction(order, transaction.id);
  const options = isQuiet ? { ignoreError: true } : undefined;
  const time = String(transaction.date);
  const [refused] = await updateAppleOrder(order.orderNo, transaction.id, time, options);
  if (refused) {
    const [failure] = await compensateAppleOrder(order.orderNo, transaction.id, options);
    if (failure) {
      // without a response, the platform may still have credited the transaction
      const isRefused = failure.code !== undefined;
      if (isRefused) await setTransaction(order);
      return { done: false, reason: failure.msg };
    }
  }
  try {
    await store.finish(transaction);
    await removeOrder(order.orderNo);
  } catch (problem) {
    log('Finishing a purchase in the store failed', problem);
  }
  return { done: true };
};

/**
 * Lets the platform credit a paid transaction. The store can deliver the same transaction repeatedly, but it is
 * reported only once, or again after a failure.
 */
export const report = (transaction: StoreTransaction, isQuiet: boolean) => {
  const known = reports.get(transaction.id);
  if (known) return known;
  const running = enqueue(() => send(transaction, isQuiet))
    .catch((problem): Report => {
      log('Reporting a purchase failed', problem);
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
 * Credits the transactions that earlier purchases left unfinished. Returns those completed now, and whether any
 * transaction of this account still waits.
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
 * Creates an order and opens the store's payment sheet, unless the user has left meanwhile. The outcome of the
 * payment arrives as a store event.
 */
export const buy = async (
  productId: string,
  isWanted: () => boolean,
): Promise<'opened' | 'no order' | 'refused'> => {
  const account = storeAccount();
  if (!(await enqueue(() => createOrder(productId, account)))) return 'no order';
  try {
    if (!(await connect()) || !isWanted()) return 'refused';
    await store.purchase(productId, account);
    return 'opened';
  } catch (problem) {
    log('The store refused a purchase', problem);
    return 'refused';
  }
};
