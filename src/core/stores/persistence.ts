import { createJSONStorage } from 'zustand/middleware';
import { keyValueStorage } from '@/device/storage';

/** Where the persisted stores keep their state. */
export const persisted = <State>() => createJSONStorage<State>(() => keyValueStorage);

/**
 * Restores a store that was created with `skipHydration`. Storage answers at once, so a restore that
 * ran while the store is being created could not tell it that it failed.
 */
export const restore = (store: { persist: { rehydrate: () => Promise<void> | void } }) => {
  void store.persist.rehydrate();
};
