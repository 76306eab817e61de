import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { system } from '@/device/system';
import { DigitPad } from './DigitPad';

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/device/hardware-keys', () => ({ hardwareKeys: { subscribe: () => () => {} } }));
jest.mock('@/ui/theme/theme', () => ({
  useTheme: () => ({ text: {}, theme: {}, bg: {}, primary: '' }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Four-digit code that appends one digit per key press. */
function Code({ broken }: { broken?: string }) {
  const [code, setCode] = useState('');
  return (
    <>
      <Text testID="code">{code}</Text>
      <DigitPad
        pad="password"
        onKey={key => {
          if (key === broken) throw new Error('broken');
          if (code.length < 4) setCode(code + key);
        }}
      />
    </>
  );
}

const key = (name: string) => screen.getByRole('button', { name });
const code = () => screen.getByTestId('code').props.children;

test('keys pressed while the app is busy are all typed, in order', () => {
  render(<Code />);
  const keys = [...'12345'].map(key);
  act(() => {
    keys.forEach(one => fireEvent(one, 'touchStart'));
    // nothing is rendered yet
    jest.advanceTimersByTime(100);
  });
  act(() => jest.advanceTimersByTime(100));
  expect(code()).toBe('1234');
});

test('a touch types once, and so does a press by mouse, keyboard or screen reader', () => {
  render(<Code />);
  const touch = { nativeEvent: { changedTouches: [{}] } };
  fireEvent(key('1'), 'touchStart', touch);
  // the system can report the press late, while another finger is still down
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(key('1'), touch);
  act(() => jest.advanceTimersByTime(100));
  expect(code()).toBe('1');
  fireEvent.press(key('2'), { nativeEvent: {} });
  act(() => jest.advanceTimersByTime(100));
  expect(code()).toBe('12');
});

test('on Android, overlapping touches type both keys, although both are reported on the first', () => {
  jest.replaceProperty(system, 'os', 'android');
  render(<Code />);
  const touchNatively = (place: number) =>
    screen.UNSAFE_getAllByType(GestureDetector)[place]?.props.gesture.handlers.onTouchesDown();
  act(() => {
    fireEvent(key('1'), 'touchStart');
    touchNatively(0);
    fireEvent(key('1'), 'touchStart');
    touchNatively(1);
  });
  act(() => jest.advanceTimersByTime(100));
  expect(code()).toBe('12');
});

test('the keypad still works after a key handler has thrown', () => {
  render(<Code broken="7" />);
  expect(() => fireEvent(key('7'), 'touchStart')).toThrow('broken');
  act(() => jest.advanceTimersByTime(100));
  fireEvent(key('8'), 'touchStart');
  expect(code()).toBe('8');
});
