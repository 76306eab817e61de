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

/** Trading hours are those of UTC+8, for every pair. */
const TRADING_OFFSET_MINUTES = 480;
const TICK_MS = 1000;
const REFRESH_MS = 30_000;
/** What is older decides no order. */
const MAX_AGE_MS = 60_000;

type SessionStatus = 'loading' | 'ready' | 'error';

/** The last good answers. */
export type SessionSnapshot = {
  serverTimeMs: number;
  /** The monotonic clock when the server's time arrived. */
  sampledAt: number;
  limits: OrderLimitConfig;
};

type CurrentSession = { window: TradingWindow; limits: OrderLimitConfig };

type SessionView = { status: SessionStatus } & (CurrentSession | { window: null; limits: null });

/** Runs on whatever the phone's clock is set to. */
const monotonicNow = () => performance.now();

/**
 * The trading hours and price band of one pair, kept up to date while an order sheet is open. The server's
 * clock decides; between its answers a monotonic clock counts on.
 */
export const createTradingSession = () => {
  const store = createStore<SessionView>(() => ({ status: 'loading', window: null, limits: null }));
  let pair = '';
  let active = false;
  let status: SessionStatus = 'loading';
  let snapshot: SessionSnapshot | null = null;
  let inFlight: Promise<SessionSnapshot | null> | null = null;
  /** Answers that were asked for under an earlier number are dropped. */
  let generation = 0;

  /** Window and band at this instant; none without answers that are fresh enough. */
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

  /** Once a second; whoever shows the session renders only when there is something new to see. */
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

  /** Asks anew, or joins the question that is under way. */
  const refresh = (): Promise<SessionSnapshot | null> => {
    if (!active || !pair) return Promise.resolve(null);
    if (inFlight) return inFlight;
    const mine = generation;
    inFlight = read().then(answer => {
      if (mine !== generation) return null;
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

    /** Runs for a pair until the returned function is called. What is shown then stays while the sheet closes. */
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
