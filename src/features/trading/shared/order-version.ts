import { create } from 'zustand';

/** Changes when the user's orders have changed, or may have. Open lists of orders then start over. */
export const useOrderVersion = create<number>()(() => 0);

export const ordersChanged = () => useOrderVersion.setState(version => version + 1);
