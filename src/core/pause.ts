/**
 * Resolves after at least `durationMs`; the wait can't be cancelled.
 */
export const pause = (durationMs: number) =>
  new Promise<void>(resolve => setTimeout(resolve, durationMs));
