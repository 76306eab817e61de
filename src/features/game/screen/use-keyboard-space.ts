import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/device/system';

/** An inset from which on Android shows a bar with buttons, and not just a line to swipe. */
const BAR_INSET = 20;

const isIos = system.os === 'ios';

/** What Android adds to the height of the keyboard that it reports. */
const extraSpace = (hasBar: boolean) => {
  if (isIos) return 0;
  return hasBar ? 50 : 18;
};

/** Points at the bottom that the game leaves to the keyboard, or to the buttons of the system. */
export const useKeyboardSpace = () => {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const hasBar = !isIos && bottom > BAR_INSET;

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', event =>
        setHeight(event.endCoordinates.height),
      ),
      Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => setHeight(0)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);

  if (height > 0) return height + extraSpace(hasBar);
  return hasBar ? bottom : 0;
};
