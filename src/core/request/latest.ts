/**
 * Only the newest call counts: answers to older ones, and all answers after `close`, are dropped.
 */
export const createLatest = () => {
  let newest = 0;
  let closed = false;
  /** What has been asked no longer counts; the next call does. */
  const drop = () => {
    newest++;
  };
  return {
    drop,
    /** Runs the call; `take` receives its outcome only if no newer call began meanwhile. */
    async run<Outcome>(call: () => Promise<Outcome>, take: (outcome: Outcome) => void) {
      const mine = ++newest;
      const outcome = await call();
      if (!closed && mine === newest) take(outcome);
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

/** One run at a time: a call made while another is in progress does nothing and yields nothing. */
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
