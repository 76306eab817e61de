import { createContext, use, useState, type PropsWithChildren } from 'react';
import { createStore, useStore, type StoreApi } from 'zustand';

/** State of a list's rows: named values, by the key of the record. */
type RowMemory = StoreApi<ReadonlyMap<string, Readonly<Record<string, unknown>>>>;

const createRowMemory = (): RowMemory => createStore(() => new Map());

const MemoryContext = createContext<RowMemory | undefined>(undefined);
const KeyContext = createContext<string | undefined>(undefined);

/** Provider around a list that recycles its rows. */
export function RowsScope({ children }: PropsWithChildren) {
  const [memory] = useState(createRowMemory);
  return <MemoryContext value={memory}>{children}</MemoryContext>;
}

/** Provider around each row of such a list. */
export function RowScope({ name, children }: PropsWithChildren<{ name: string }>) {
  return <KeyContext value={name}>{children}</KeyContext>;
}

/** Key of the record that the current row shows, or `undefined` outside of lists. */
export const useRowKey = () => use(KeyContext);

/**
 * `useState` for rows of a list. Since lists recycle rows that scroll off screen, plain state would show up
 * in another record; this state is stored by record. Outside of lists it works like `useState`.
 *
 * ```tsx
 * const [isOpen, setIsOpen] = useRowState('open', false);
 * ```
 *
 * @param name Unique within the row.
 */
export function useRowState<Value>(name: string, initial: Value) {
  const [own] = useState(createRowMemory);
  const memory = use(MemoryContext) ?? own;
  const key = useRowKey() ?? '';
  const read = () => {
    const known = memory.getState().get(key);
    return known && name in known ? (known[name] as Value) : initial;
  };
  /** Bound to the record of this render, even if it is called after the row was recycled. */
  const set = (next: Value | ((old: Value) => Value)) => {
    const value = typeof next === 'function' ? (next as (old: Value) => Value)(read()) : next;
    const rows = memory.getState();
    memory.setState(new Map(rows).set(key, { ...rows.get(key), [name]: value }), true);
  };
  return [useStore(memory, read), set] as const;
}
