import type { PersistStorage, StorageValue } from 'zustand/middleware';
import { isForeground, subscribeForeground } from '@/device/app-state';
import { keyValueStorage } from '@/device/storage';

/** The stores whose stored state has been read: only these may write over it. */
const restored = new Set<string>();

/** A torn record is none: it would be torn at the next start too. */
const read = <State>(name: string): StorageValue<State> | null => {
  const text = keyValueStorage.getItem(name);
  try {
    return text ? (JSON.parse(text) as StorageValue<State>) : null;
  } catch {
    console.warn(`"${name}" could not be read.`);
    return null;
  }
};

/** Where the persisted stores keep their state. What cannot be written holds for this run. */
export const persisted = <State>(): PersistStorage<State> => ({
  getItem: name => read<State>(name),
  setItem: (name, value) => {
    if (!restored.has(name)) return;
    try {
      keyValueStorage.setItem(name, JSON.stringify(value));
    } catch (error) {
      console.warn(`"${name}" could not be stored:`, error);
    }
  },
  removeItem: name => keyValueStorage.removeItem(name),
});

type Restorable = {
  persist: {
    rehydrate: () => Promise<void> | void;
    getOptions: () => { name?: string };
    onFinishHydration: (listener: () => void) => () => void;
  };
};

/**
 * Restores a store that was created with `skipHydration`. Storage answers at once, so a restore that
 * ran while the store is being created could not tell it that it failed. A phone that is still locked
 * refuses: the app, started in the background, tries again when its user comes.
 */
export const restore = ({ persist }: Restorable) => {
  const { name = '' } = persist.getOptions();
  persist.onFinishHydration(() => restored.add(name));
  void persist.rehydrate();
  if (restored.has(name)) return;
  const stop = subscribeForeground(foreground => {
    if (!foreground) return;
    void persist.rehydrate();
    if (restored.has(name)) stop();
  });
};

/** Nobody sees an app that is in the background, so it can wait there for its stored state. */
export const isRestoreOver = (error: unknown) => !error || isForeground();
