import { useState } from 'react';
import { createGuard } from '@/core/request/latest';
import { useRowKey } from './row-state';

/**
 * Wraps an action that creates, pays, votes or deletes, so that further presses do nothing while it is running. In
 * a list row, this applies to the record, not to the next one that the recycled row shows.
 */
export function useAction<Inputs extends unknown[], Outcome>(
  action: (...inputs: Inputs) => Promise<Outcome> | Outcome,
) {
  const row = useRowKey();
  const [busyRows, setBusyRows] = useState<readonly (string | undefined)[]>([]);
  const [guards] = useState(() => new Map<string | undefined, ReturnType<typeof createGuard>>());
  const guardOf = (key: string | undefined) => {
    const guard =
      guards.get(key) ??
      createGuard(busy =>
        setBusyRows(old => (busy ? [...old, key] : old.filter(other => other !== key))),
      );
    guards.set(key, guard);
    return guard;
  };
  return {
    busy: busyRows.includes(row),
    run: (...inputs: Inputs) => guardOf(row)(() => action(...inputs)),
  };
}

/** Like `useAction`, for a component that handles many records: actions on different records can run in parallel. */
export function useRecordAction<Outcome>(action: (id: string) => Promise<Outcome>) {
  const [running] = useState(() => new Set<string>());
  return async (id: string): Promise<Outcome | undefined> => {
    if (running.has(id)) return undefined;
    running.add(id);
    try {
      return await action(id);
    } finally {
      running.delete(id);
    }
  };
}
