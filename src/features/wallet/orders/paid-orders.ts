import { create } from 'zustand';

/**
 * Ids of the orders paid on this phone. The platform receives Alipay's confirmation later than the app. Until
 * then it lists these orders as unpaid, but they must not be offered for payment again.
 */
export const usePaidOrders = create<ReadonlySet<string>>(() => new Set());

export const addPaidOrder = (id: string) =>
  usePaidOrders.setState(known => new Set([...known, id]), true);
