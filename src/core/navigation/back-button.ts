import { useEffect, useEffectEvent } from 'react';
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

/** Lets the back button close an open element of the screen first, such as a drawer or a menu. */
export function useBackButton(open: boolean, close: () => void) {
  const focused = useScreenFocus();
  const onBack = useEffectEvent(close);
  useEffect(() => {
    if (!open || !focused) return undefined;
    return backButton.subscribe(() => {
      onBack();
      return true;
    });
  }, [open, focused]);
}
