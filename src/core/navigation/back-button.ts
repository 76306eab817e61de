import { useEffect, useEffectEvent } from 'react';
import { backButton } from '@/device/back-button';
import { navigationRef } from './ref';
import { useScreenFocus } from './use-screen-focus';

/** The back button closes the topmost screen. The navigator of the phones knows that, the browser's does not. */
export const followBackButton = () =>
  backButton.subscribe(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
    navigationRef.goBack();
    return true;
  });

/** While something is open on the screen, such as a drawer or a menu, the back button closes that first. */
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
