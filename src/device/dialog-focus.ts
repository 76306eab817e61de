import { AccessibilityInfo, Keyboard } from 'react-native';
import type { DialogFocus } from './types/interaction';

/** Screen readers restore the previous focus by themselves. */
export const dialogFocus: DialogFocus = {
  closeKeyboard: () => Keyboard.dismiss(),
  enter: dialog => {
    AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
    return () => {};
  },
};
