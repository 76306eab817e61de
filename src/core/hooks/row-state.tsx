import { createContext, use, useState, type PropsWithChildren } from 'react';
import { createStore, useStore, type StoreApi } from 'zustand';

/** What the rows of one list remember: named values, by the key of the record. */
type RowMemory = StoreApi<ReadonlyMap<string, Readonly<Record<string, unknown>>>>;

const createRowMemory = (): RowMemory => createStore(() => new Map());

const MemoryContext = createContext<RowMemory | undefined>(undefined);
const KeyContext = createContext<string | undefined>(undefined);

/** Goes around a list that lends the views of its rows to other records. */
export function RowsScope({ children }: PropsWithChildren) {
  const [memory] = useState(createRowMemory);
  return <MemoryContext value={memory}>{children}</MemoryContext>;
}

/** Goes around each row of such a list. */
export function RowScope({ name, children }: PropsWithChildren<{ name: string }>) {
  return <KeyContext value={name}>{children}</KeyContext>;
}

/** The key of the record that a row shows at present. Outside of lists there is none. */
export const useRowKey = () => use(KeyContext);

/**
 * `useState` for the rows of a list. Their views are lent to other records as they scroll out of sight; this
 * state stays with its record: an open card, a typed text. Outside of a list it is plain state.
 *
 * ```tsx
 * const [isOpen, setIsOpen] = useRowState('open', false);
 * ```
 *
 * @param name tells the states of one row from each other.
 */
export function useRowState<Value>(name: string, initial: Value) {
  const [own] = useState(createRowMemory);
  const memory = use(MemoryContext) ?? own;
  const key = useRowKey() ?? '';
  const read = () => {
    const known = memory.getState().get(key);
    return known && name in known ? (known[name] as Value) : initial;
  };
  /** Reaches the record that was on show when it was handed out, also after a wait. */
  const set = (next: Value | ((old: Value) => Value)) => {
    const value = typeof next === 'function' ? (next as (old: Value) => Value)(read()) : next;
    const rows = memory.getState();
    memory.setState(new Map(rows).set(key, { ...rows.get(key), [name]: value }), true);
  };
  return [useStore(memory, read), set] as const;
}
