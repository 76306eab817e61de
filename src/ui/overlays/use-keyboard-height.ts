import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { system } from '@/device/system';

/** Longest time that the keyboard takes to close. */
const CLOSING_MS = 500;

/**
 * Animated height of the keyboard, negative while it is open. The package only follows animations, but Android can
 * close the keyboard without one, for example in the background: sheets would stay above a gap.
 */
export const useKeyboardHeight = () => {
  const { height } = useReanimatedKeyboardAnimation();
  useEffect(() => {
    if (system.os !== 'android') return undefined;
    const reset = () => {
      if (!Keyboard.isVisible()) height.set(0);
    };
    reset();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = Keyboard.addListener('keyboardDidHide', () => {
      clearTimeout(timer);
      timer = setTimeout(reset, CLOSING_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [height]);
  return height;
};
