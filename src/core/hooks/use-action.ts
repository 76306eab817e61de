import { useState } from 'react';
import { createGuard } from '@/core/request/latest';

/**
 * Runs what creates, pays, votes or deletes: a second press while the first is in progress does nothing.
 */
export function useAction<Inputs extends unknown[], Outcome>(
  action: (...inputs: Inputs) => Promise<Outcome> | Outcome,
) {
  const [busy, setBusy] = useState(false);
  const [guard] = useState(() => createGuard(setBusy));
  return { busy, run: (...inputs: Inputs) => guard(() => action(...inputs)) };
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
