import { createStore } from 'zustand/vanilla';
import { isForeground, subscribeForeground } from '@/device/app-state';
import { getOrderLimitConfig, getOrderSystemCurrentTime, type OrderLimitConfig } from '../api';
import {
  getTradingWindow,
  isValidOrderLimitConfig,
  isValidTradingHours,
  parseServerTime,
  type TradingWindow,
} from './trading-hours';

/** Trading hours of all pairs are in UTC+8. */
const TRADING_OFFSET_MINUTES = 480;
const TICK_MS = 1000;
const REFRESH_MS = 30_000;
/** Orders are not validated with older data. */
const MAX_AGE_MS = 60_000;

type SessionStatus = 'loading' | 'ready' | 'error';

/** Data of the last successful refresh. */
export type SessionSnapshot = {
  serverTimeMs: number;
  /** Reading of the monotonic clock when the server time was received. */
  sampledAt: number;
  limits: OrderLimitConfig;
};

type CurrentSession = { window: TradingWindow; limits: OrderLimitConfig };

type SessionView = { status: SessionStatus } & (CurrentSession | { window: null; limits: null });

/** Unaffected by changes to the phone's clock. */
const monotonicNow = () => performance.now();

/**
 * Trading hours and price limits of one pair, refreshed while an order sheet is open. They follow the server's
 * clock, which a monotonic clock continues between refreshes.
 */
export const createTradingSession = () => {
  const store = createStore<SessionView>(() => ({ status: 'loading', window: null, limits: null }));
  let pair = '';
  let active = false;
  let status: SessionStatus = 'loading';
  let snapshot: SessionSnapshot | null = null;
  let inFlight: Promise<SessionSnapshot | null> | null = null;
  /** Incremented to drop the response of a request in flight. */
  let generation = 0;

  /** Current trading window and price limits; null if the last refresh is too old. */
  const getCurrentSession = (): CurrentSession | null => {
    if (!snapshot || !active) return null;
    const { serverTimeMs, sampledAt, limits } = snapshot;
    const age = monotonicNow() - sampledAt;
    if (age < 0 || age > MAX_AGE_MS) return null;
    const window = getTradingWindow(
      serverTimeMs + age,
      TRADING_OFFSET_MINUTES,
      limits.openHour,
      limits.closeHour,
    );
    return window && { window, limits };
  };

  /** Called every second. Updates the store only on visible changes, to avoid needless renders. */
  const publish = () => {
    const current = getCurrentSession() ?? { window: null, limits: null };
    const shown = status === 'ready' && !current.window ? 'error' : status;
    const view = { status: shown, ...current } as SessionView;
    if (JSON.stringify(view) !== JSON.stringify(store.getState())) store.setState(view, true);
  };

  const read = async (): Promise<SessionSnapshot | null> => {
    const [time, [failure, limits]] = await Promise.all([
      getOrderSystemCurrentTime().then(answer => ({ answer, sampledAt: monotonicNow() })),
      getOrderLimitConfig(pair),
    ]);
    const [timeFailure, seconds] = time.answer;
    const serverTimeMs = parseServerTime(seconds);
    const isGood =
      !timeFailure &&
      !failure &&
      isValidOrderLimitConfig(limits) &&
      isValidTradingHours(limits.openHour, limits.closeHour);
    return isGood && serverTimeMs !== null
      ? { serverTimeMs, sampledAt: time.sampledAt, limits }
      : null;
  };

  const forget = () => {
    generation++;
    inFlight = null;
    snapshot = null;
  };

  /** Starts a refresh, or returns the one in flight. */
  const refresh = (): Promise<SessionSnapshot | null> => {
    if (!active || !pair) return Promise.resolve(null);
    if (inFlight) return inFlight;
    const startedGeneration = generation;
    inFlight = read().then(answer => {
      if (startedGeneration !== generation) return null;
      inFlight = null;
      snapshot = answer;
      status = answer ? 'ready' : 'error';
      publish();
      return answer;
    });
    return inFlight;
  };

  const invalidate = () => {
    forget();
    status = 'loading';
    publish();
  };

  const follow = (foreground: boolean) => {
    active = foreground;
    invalidate();
    void refresh();
  };

  return {
    store,
    refresh,
    invalidate,
    getCurrentSession,

    /**
     * Refreshes the session of a pair until the returned function is called. The store then keeps its last state,
     * which stays visible while the sheet closes.
     */
    open(currencyPair: string) {
      pair = currencyPair;
      follow(isForeground());
      const timers = [setInterval(publish, TICK_MS), setInterval(refresh, REFRESH_MS)];
      const release = subscribeForeground(follow);
      return () => {
        active = false;
        forget();
        timers.forEach(clearInterval);
        release();
      };
    },
  };
};
