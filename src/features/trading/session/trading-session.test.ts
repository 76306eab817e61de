/*
 * Runs one session against mocked requests, a mocked app state and fake timers. Each test starts
 * with the session open and its first refresh finished, one minute before closing, then moves time
 * forward or changes the responses and reads the store.
 */
import { getOrderLimitConfig, getOrderSystemCurrentTime } from '../api';
import { createTradingSession } from './trading-session';

jest.mock('../api', () => ({
  getOrderLimitConfig: jest.fn(),
  getOrderSystemCurrentTime: jest.fn(),
}));

/**
 * Jest hoists `jest.mock` above this code and lets its factory use outer variables only if their
 * names start with `mock`.
 */
let mockSetForeground: (foreground: boolean) => void = () => {};
jest.mock('@/device/app-state', () => ({
  isForeground: () => true,
  subscribeForeground: (listener: (foreground: boolean) => void) => {
    mockSetForeground = listener;
    return () => {};
  },
}));

const requestTime = jest.mocked(getOrderSystemCurrentTime);
const requestLimits = jest.mocked(getOrderLimitConfig);

/** One minute before trading closes. */
const SECONDS = Date.parse('2026-05-10T17:59:00+08:00') / 1000;
const LIMITS = { limitDown: 10, limitUp: 15, openHour: 9, closeHour: 18 };

const session = createTradingSession();
const shown = () => session.store.getState();
/**
 * The async variant also lets promises settle between timers, so refreshes started by an interval
 * can finish.
 */
const advance = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
let close = () => {};

beforeEach(async () => {
  jest.useFakeTimers();
  requestTime.mockReset().mockImplementation(async () => [null, String(SECONDS)]);
  requestLimits.mockReset().mockResolvedValue([null, LIMITS]);
  close = session.open('ZHIX/QEL');
  // Moves no time, but lets the first refresh settle.
  await advance(0);
});
afterEach(() => {
  // The intervals belong to the fake timers, so they are cleared before the real ones return.
  close();
  jest.useRealTimers();
});

test('the countdown follows the server’s clock, not the phone’s', async () => {
  expect(shown()).toMatchObject({ status: 'ready', window: { countdown: { seconds: 60 } } });
  // Moves `Date` but not the monotonic clock, so 20 seconds later 60 has become 40.
  jest.setSystemTime(0);
  await advance(20);
  expect(shown().window?.countdown).toEqual({ type: 'closing', seconds: 40 });
});

test('simultaneous refreshes share one request', async () => {
  const [one, other] = [session.refresh(), session.refresh()];
  expect(await one).toBe(await other);
  // The first call came from `open`; the two refreshes add just one.
  expect(requestTime).toHaveBeenCalledTimes(2);
});

test.each([
  [
    'a network error',
    () => requestTime.mockResolvedValue([{ message: 'Network Error' }, undefined]),
  ],
  ['an invalid time', () => requestTime.mockResolvedValue([null, 'soon'])],
  [
    'a price limit sent as text',
    () => requestLimits.mockResolvedValue([null, { ...LIMITS, limitUp: '15' } as never]),
  ],
  [
    'a closing hour equal to the opening hour',
    () => requestLimits.mockResolvedValue([null, { ...LIMITS, closeHour: 9 }]),
  ],
])('%s stops trading until a refresh succeeds', async (_, spoil) => {
  spoil();
  await advance(30);
  expect(shown()).toEqual({ status: 'error', window: null, limits: null });
  requestTime.mockResolvedValue([null, SECONDS]);
  requestLimits.mockResolvedValue([null, LIMITS]);
  await advance(30);
  expect(shown().status).toBe('ready');
});

test('data older than a minute is not used', async () => {
  requestTime.mockImplementation(() => new Promise(() => {}));
  // The refresh due after 30 seconds never settles, so the first snapshot keeps ageing. At exactly
  // 60 seconds it still counts; one second later it does not.
  await advance(60);
  expect(session.getCurrentSession()).not.toBeNull();
  await advance(1);
  expect(session.getCurrentSession()).toBeNull();
  expect(shown().status).toBe('error');
});

test('a response that arrives after its request was invalidated is dropped', async () => {
  let answer = (_: [null, number]) => {};
  // Only this request hangs; the next one gets the normal answer.
  requestTime.mockImplementationOnce(() => new Promise(resolve => (answer = resolve)));
  const late = session.refresh();
  session.invalidate();
  expect(shown().status).toBe('loading');
  await session.refresh();
  // An hour earlier would be 16:59, 61 minutes before closing, so accepting this answer would
  // remove the countdown.
  answer([null, SECONDS - 3600]);
  expect(await late).toBeNull();
  expect(shown().window?.countdown).toEqual({ type: 'closing', seconds: 60 });
});

test('refreshing stops in the background and resumes in the foreground', async () => {
  mockSetForeground(false);
  const { length } = requestTime.mock.calls;
  await advance(120);
  // The intervals keep firing in the background, but `refresh` returns early while the session is
  // inactive.
  expect(requestTime).toHaveBeenCalledTimes(length);
  expect(shown().status).toBe('loading');
  mockSetForeground(true);
  await advance(0);
  expect(shown().status).toBe('ready');
});
