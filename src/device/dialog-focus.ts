import { AccessibilityInfo } from 'react-native';
import type { DialogFocus } from './types/interaction';

/** Screen readers restore the previous focus by themselves. */
export const dialogFocus: DialogFocus = {
  enter: dialog => {
    AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
    return () => {};
  },
};
