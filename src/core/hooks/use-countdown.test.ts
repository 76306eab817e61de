import { act, renderHook } from '@testing-library/react-native';
import { useCountdown } from './use-countdown';

let mockForeground: (foreground: boolean) => void = () => {};
jest.mock('@/device/app-state', () => ({
  subscribeForeground: (listener: typeof mockForeground) => {
    mockForeground = listener;
    return () => {};
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('a countdown runs in whole seconds, can be restarted, and stops on unmount', () => {
  const { result, unmount } = renderHook(() => useCountdown());
  const shown = () => result.current.countdown;

  act(() => result.current.setCountdown(60));
  expect(shown()).toBe(60);
  pass(1);
  expect(shown()).toBe(59);

  act(() => result.current.setCountdown(30));
  expect(jest.getTimerCount()).toBe(1);
  pass(30);
  expect(shown()).toBe(0);
  expect(jest.getTimerCount()).toBe(0);

  act(() => result.current.setCountdown(5));
  act(() => result.current.setCountdown(0));
  expect([shown(), jest.getTimerCount()]).toEqual([0, 0]);

  unmount();
  result.current.setCountdown(60);
  expect(jest.getTimerCount()).toBe(0);
});

test('time in the background is included', () => {
  const { result } = renderHook(() => useCountdown());
  act(() => result.current.setCountdown(50));
  // the clock advances, but timers are paused in the background
  jest.setSystemTime(Date.now() + 20_000);
  act(() => mockForeground(true));
  expect(result.current.countdown).toBe(30);
});
