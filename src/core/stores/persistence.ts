import { createJSONStorage } from 'zustand/middleware';
import { keyValueStorage } from '@/device/storage';

/** Where the persisted stores keep their state. What cannot be written holds for this run. */
export const persisted = <State>() =>
  createJSONStorage<State>(() => ({
    ...keyValueStorage,
    setItem: (name, value) => {
      try {
        keyValueStorage.setItem(name, value);
      } catch (error) {
        console.warn(`"${name}" could not be stored:`, error);
      }
    },
  }));

/**
 * Restores a store that was created with `skipHydration`. Storage answers at once, so a restore that
 * ran while the store is being created could not tell it that it failed.
 */
export const restore = (store: { persist: { rehydrate: () => Promise<void> | void } }) => {
  void store.persist.rehydrate();
};
