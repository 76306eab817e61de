import { useState } from 'react';
import { createGuard } from '@/core/request/latest';
import { useRowKey } from './row-state';

/**
 * Runs what creates, pays, votes or deletes: a second press while the first is in progress does nothing. In
 * a row of a list that holds for its record, not for the one that the row shows next.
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

/** The same for the records of a list, each by itself: one that waits for its answer keeps no other waiting. */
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
