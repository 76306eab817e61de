/** Runs async calls of which only the latest counts: results of older calls, and all after `close`, are dropped. */
export const createLatest = () => {
  let newest = 0;
  let closed = false;
  /** Drops the results of all calls so far. */
  const drop = () => {
    newest++;
  };
  return {
    drop,
    /** Runs a call, and passes its result to `onResult` unless a newer call has started. */
    async run<Outcome>(call: () => Promise<Outcome>, onResult: (outcome: Outcome) => void) {
      const id = ++newest;
      const outcome = await call();
      if (!closed && id === newest) onResult(outcome);
    },
    open() {
      closed = false;
    },
    close() {
      closed = true;
      drop();
    },
  };
};

/** Creates a function that runs one action at a time. Calls during a running action are ignored. */
export const createGuard = (onBusy: (busy: boolean) => void = () => {}) => {
  let busy = false;
  return async <Outcome>(
    action: () => Promise<Outcome> | Outcome,
  ): Promise<Outcome | undefined> => {
    if (busy) return undefined;
    busy = true;
    onBusy(true);
    try {
      return await action();
    } finally {
      busy = false;
      onBusy(false);
    }
  };
};
