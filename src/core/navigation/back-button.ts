import { backButton } from '@/device/back-button';
import { navigationRef } from './ref';

/** The back button closes the topmost screen. The navigator of the phones knows that, the browser's does not. */
export const followBackButton = () =>
  backButton.subscribe(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
    navigationRef.goBack();
    return true;
  });
