/*
 * Binds a trading session to a component. The session is created once and kept in state, and the
 * effect opens it while enabled. Disabling, unmounting or changing the pair runs the function
 * returned by `open`, which stops it.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createTradingSession } from './trading-session';

/** Trading session of a pair, refreshed while `enabled` is true. */
export const useTradingSession = (enabled: boolean, currencyPair: string) => {
  const [session] = useState(createTradingSession);
  const { refresh, invalidate, getCurrentSession } = session;
  const view = useStore(session.store);
  useEffect(
    () => (enabled ? session.open(currencyPair) : undefined),
    [session, enabled, currencyPair],
  );
  return { ...view, refresh, invalidate, getCurrentSession };
};

export type TradingSession = ReturnType<typeof useTradingSession>;
