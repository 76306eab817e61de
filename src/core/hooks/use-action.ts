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
