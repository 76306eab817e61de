import { create } from 'zustand';

/**
 * The orders that were paid on this phone. Alipay tells the app first and the platform a little later: until
 * then the platform still offers an order for payment that nobody must pay again.
 */
export const usePaidOrders = create<ReadonlySet<string>>(() => new Set());

export const notePaid = (id: string) =>
  usePaidOrders.setState(known => new Set([...known, id]), true);
