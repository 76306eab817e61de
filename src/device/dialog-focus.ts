import { AccessibilityInfo } from 'react-native';
import type { DialogFocus } from './types';

/** Screen readers go back by themselves to what they read before the dialog. */
export const dialogFocus: DialogFocus = {
  enter: dialog => {
    AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
    return () => {};
  },
};
