import { act, render } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { system } from '@/device/system';
import { KeyboardReset } from './KeyboardReset';

jest.mock('react-native-keyboard-controller', () => {
  const value = (content: number) => ({
    get: () => content,
    set: (next: number) => void (content = next),
  });
  const animation = { height: value(0), progress: value(0) };
  return { useReanimatedKeyboardAnimation: () => animation };
});

test('no room is left for a keyboard that Android has closed without an animation', () => {
  jest.useFakeTimers();
  jest.replaceProperty(system, 'os', 'android');
  render(<KeyboardReset />);
  const { height, progress } = useReanimatedKeyboardAnimation();
  const emit = (event: string) => {
    act(() => DeviceEventEmitter.emit(event, {}));
    return [height.get(), progress.get()];
  };
  height.set(-300);
  progress.set(1);
  emit('keyboardDidShow');
  emit('keyboardDidHide');
  // opened again before the end of the closing animation
  emit('keyboardDidShow');
  act(() => jest.runAllTimers());
  expect([height.get(), progress.get()]).toEqual([-300, 1]);
  emit('keyboardDidHide');
  act(() => jest.runAllTimers());
  expect([height.get(), progress.get()]).toEqual([0, 0]);
});
