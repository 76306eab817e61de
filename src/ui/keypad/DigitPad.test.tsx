import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { DigitPad } from './DigitPad';

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/device/hardware-keys', () => ({ hardwareKeys: { subscribe: () => () => {} } }));
jest.mock('@/ui/theme/theme', () => ({
  useTheme: () => ({ text: {}, theme: {}, bg: {}, primary: '' }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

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

test('pressing the same key twice at normal speed types two digits', () => {
  render(<Code />);
  const touch = () => {
    fireEvent(key('1'), 'touchStart');
    fireEvent(key('1'), 'touchEnd');
  };
  touch();
  act(() => jest.advanceTimersByTime(250));
  touch();
  // the timer of the first touch ends before the system reports the second as a press
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(key('1'));
  act(() => jest.advanceTimersByTime(100));
  expect(code()).toBe('11');
});

test('the keypad still works after a key handler has thrown', () => {
  render(<Code broken="7" />);
  expect(() => fireEvent(key('7'), 'touchStart')).toThrow('broken');
  act(() => jest.advanceTimersByTime(100));
  fireEvent(key('8'), 'touchStart');
  expect(code()).toBe('8');
});
