import { create } from 'zustand';

/**
 * Ids of the orders paid or cancelled on this phone, which must not be offered for payment again. They can still be
 * listed as unpaid: the platform receives Alipay's confirmation later than the app, and a list can fail to reload.
 */
export const useClosedOrders = create<ReadonlySet<string>>(() => new Set());

export const addClosedOrder = (id: string) =>
  useClosedOrders.setState(known => new Set([...known, id]), true);
