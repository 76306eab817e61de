import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { backButton } from '@/device/back-button';
import { navigationRef } from './ref';
import { useScreenFocus } from './use-screen-focus';

/** Closes the topmost screen on back. React Navigation does this on phones, but not in the browser. */
export const handleBackButton = () =>
  backButton.subscribe(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
    navigationRef.goBack();
    return true;
  });

/**
 * Lets the back button close an open element of the screen first, such as a drawer or a menu. Until then, the swipe
 * from the edge of an iPhone doesn't close the screen either.
 */
export function useBackButton(open: boolean, close: () => void) {
  const navigation = useContext(NavigationContext);
  const focused = useScreenFocus();
  const onBack = useEffectEvent(close);
  useEffect(() => {
    if (!open || !focused) return undefined;
    navigation?.setOptions({ gestureEnabled: false });
    const unsubscribe = backButton.subscribe(() => {
      onBack();
      return true;
    });
    return () => {
      unsubscribe();
      // no screen disables it otherwise
      navigation?.setOptions({ gestureEnabled: true });
    };
  }, [open, focused, navigation]);
}
