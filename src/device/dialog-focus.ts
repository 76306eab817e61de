import { AccessibilityInfo, Keyboard } from 'react-native';
import type { DialogFocus } from './types/interaction';

/** Time until the dialog's views exist and its opening animation has ended, in milliseconds. */
const FOCUS_DELAY_MS = 500;

/** Screen readers restore the previous focus by themselves. */
export const dialogFocus: DialogFocus = {
  closeKeyboard: () => Keyboard.dismiss(),
  enter: dialog => {
    const timer = setTimeout(
      () => AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus'),
      FOCUS_DELAY_MS,
    );
    return () => clearTimeout(timer);
  },
};
