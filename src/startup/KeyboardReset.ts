import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { system } from '@/device/system';

/** Longest time that the keyboard takes to close. */
const CLOSING_MS = 500;

/**
 * Resets the keyboard's height when Android closes the keyboard without an animation, for example in the background.
 * The package only follows animations: sheets, web pages and the editor would leave room for a closed keyboard.
 */
export function KeyboardReset() {
  const { height, progress } = useReanimatedKeyboardAnimation();
  useEffect(() => {
    if (system.os !== 'android') return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = Keyboard.addListener('keyboardDidHide', () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (Keyboard.isVisible()) return;
        height.set(0);
        progress.set(0);
      }, CLOSING_MS);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [height, progress]);
  return null;
}
