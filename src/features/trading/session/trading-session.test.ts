import { getOrderLimitConfig, getOrderSystemCurrentTime } from '../api';
import { createTradingSession } from './trading-session';

jest.mock('../api', () => ({
  getOrderLimitConfig: jest.fn(),
  getOrderSystemCurrentTime: jest.fn(),
}));

let mockFollow: (foreground: boolean) => void = () => {};
jest.mock('@/device/app-state', () => ({
  isForeground: () => true,
  subscribeForeground: (listener: (foreground: boolean) => void) => {
    mockFollow = listener;
    return () => {};
  },
}));

const askTime = jest.mocked(getOrderSystemCurrentTime);
const askLimits = jest.mocked(getOrderLimitConfig);

/** 2026-05-10 17:59:00 (UTC+8), a minute before the closing. */
const SECONDS = Date.parse('2026-05-10T17:59:00+08:00') / 1000;
const LIMITS = { limitDown: 10, limitUp: 15, openHour: 9, closeHour: 18 };

const session = createTradingSession();
const shown = () => session.store.getState();
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
let close = () => {};

beforeEach(async () => {
  jest.useFakeTimers();
  askTime.mockReset().mockImplementation(async () => [null, String(SECONDS)]);
  askLimits.mockReset().mockResolvedValue([null, LIMITS]);
  close = session.open('ZHIX/QEL');
  await pass(0);
});
afterEach(() => {
  close();
  jest.useRealTimers();
});

test('the countdown follows the server, whatever the phone’s clock is set to', async () => {
  expect(shown()).toMatchObject({ status: 'ready', window: { countdown: { seconds: 60 } } });
  jest.setSystemTime(0);
  await pass(20);
  expect(shown().window?.countdown).toEqual({ type: 'closing', seconds: 40 });
});

test('whoever asks at the same time shares one question', async () => {
  const [one, other] = [session.refresh(), session.refresh()];
  expect(await one).toBe(await other);
  expect(askTime).toHaveBeenCalledTimes(2);
});

test.each([
  ['no answer', () => askTime.mockResolvedValue([{ message: 'Network Error' }, undefined])],
  ['a time that is none', () => askTime.mockResolvedValue([null, 'soon'])],
  [
    'a band of texts',
    () => askLimits.mockResolvedValue([null, { ...LIMITS, limitUp: '15' } as never]),
  ],
  ['hours without end', () => askLimits.mockResolvedValue([null, { ...LIMITS, closeHour: 9 }])],
])('%s stops trading until a later answer is good', async (_, spoil) => {
  spoil();
  await pass(30);
  expect(shown()).toEqual({ status: 'error', window: null, limits: null });
  askTime.mockResolvedValue([null, SECONDS]);
  askLimits.mockResolvedValue([null, LIMITS]);
  await pass(30);
  expect(shown().status).toBe('ready');
});

test('answers older than a minute decide nothing', async () => {
  askTime.mockImplementation(() => new Promise(() => {}));
  await pass(60);
  expect(session.getCurrentSession()).not.toBeNull();
  await pass(1);
  expect(session.getCurrentSession()).toBeNull();
  expect(shown().status).toBe('error');
});

test('an answer to a question that was given up is dropped', async () => {
  let answer = (_: [null, number]) => {};
  askTime.mockImplementationOnce(() => new Promise(resolve => (answer = resolve)));
  const late = session.refresh();
  session.invalidate();
  expect(shown().status).toBe('loading');
  await session.refresh();
  answer([null, SECONDS - 3600]);
  expect(await late).toBeNull();
  expect(shown().window?.countdown).toEqual({ type: 'closing', seconds: 60 });
});

test('it rests in the background, and asks anew when the app comes back', async () => {
  mockFollow(false);
  const { length } = askTime.mock.calls;
  await pass(120);
  expect(askTime).toHaveBeenCalledTimes(length);
  expect(shown().status).toBe('loading');
  mockFollow(true);
  await pass(0);
  expect(shown().status).toBe('ready');
});
