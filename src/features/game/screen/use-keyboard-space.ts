import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { system } from '@/device/system';

/** Bottom insets above this many points mean a button bar on Android, smaller ones gesture navigation. */
const BAR_INSET = 20;

const isIos = system.os === 'ios';

/** Android reports the keyboard height without the navigation bar. */
const extraSpace = (hasBar: boolean) => {
  if (isIos) return 0;
  return hasBar ? 50 : 18;
};

/** Space below the game for the keyboard or the Android navigation bar, in points. */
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
