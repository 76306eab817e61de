import type { PersistStorage, StorageValue } from 'zustand/middleware';
import { isForeground, subscribeForeground } from '@/device/app-state';
import { keyValueStorage } from '@/device/storage';

/** Names of stores whose state has been restored. Others must not overwrite it yet. */
const restored = new Set<string>();

/** Reads a stored state. Invalid JSON counts as missing, as it would fail at every start. */
const read = <State>(name: string): StorageValue<State> | null => {
  const text = keyValueStorage.getItem(name);
  try {
    return text ? (JSON.parse(text) as StorageValue<State>) : null;
  } catch {
    console.warn(`Failed to read "${name}".`);
    return null;
  }
};

/** Storage for persisted stores. If writing fails, the state is only kept in memory. */
export const persisted = <State>(): PersistStorage<State> => ({
  getItem: name => read<State>(name),
  setItem: (name, value) => {
    if (!restored.has(name)) return;
    try {
      keyValueStorage.setItem(name, JSON.stringify(value));
    } catch (error) {
      console.warn(`Failed to store "${name}":`, error);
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
 * Restores a store that was created with `skipHydration`. Since the storage is synchronous, an automatic restore
 * would run before the store exists and couldn't report an error to it. Reading fails while the phone is locked,
 * when the system can start the app in the background: it is retried when the app comes to the foreground.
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

/** Whether a restore has ended: it succeeded, or failed in the foreground, where it isn't retried. */
export const isRestoreOver = (error: unknown) => !error || isForeground();
