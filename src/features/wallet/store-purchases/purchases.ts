import { log } from '@/core/log';
import { isUnanswered } from '@/core/request/result';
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

/**
 * Outcome of crediting a paid transaction. `isFinished` is false if the store could not finish it. `isUnclear` is set
 * after a lost response, and `isOthers` if another account has paid it.
 */
type Report =
  | { done: true; isFinished: boolean }
  | { done: false; reason?: string; isUnclear?: boolean; isOthers?: boolean };

const reports = new Map<string, Promise<Report>>();

/** Orders of credited transactions, by transaction id. */
const credited = new Map<string, { orderNo: string; account: string }>();

const finish = async (transaction: StoreTransaction, orderNo: string): Promise<Report> => {
  try {
    await store.finish(transaction);
    await removeOrder(orderNo);
    return { done: true, isFinished: true };
  } catch (problem) {
    log('Finishing a purchase in the store failed', problem);
    return { done: true, isFinished: false };
  }
};

const send = async (transaction: StoreTransaction, isQuiet: boolean): Promise<Report> => {
  const account = storeAccount();
  const creditedOrder = credited.get(transaction.id);
  if (creditedOrder) {
    const outcome = await finish(transaction, creditedOrder.orderNo);
    return creditedOrder.account === account ? outcome : { done: false, isOthers: true };
  }
  const order = await orderFor(transaction, account);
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
      const isUnclear = isUnanswered(failure);
      if (!isUnclear) await setTransaction(order);
      return { done: false, reason: failure.msg, isUnclear };
    }
  }
  credited.set(transaction.id, { orderNo: order.orderNo, account });
  return finish(transaction, order.orderNo);
};

/**
 * Lets the platform credit a paid transaction, and finishes it in the store, which sells the product again only then.
 * The store can deliver the same transaction repeatedly, but each step is only repeated after a failure.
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
      if (!outcome.done || !outcome.isFinished) reports.delete(transaction.id);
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
    if (outcome.done ? !outcome.isFinished : !outcome.isOthers) isWaiting = true;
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
