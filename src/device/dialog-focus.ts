import { AccessibilityInfo, Keyboard, type HostInstance } from 'react-native';
import type { DialogFocus } from './types/interaction';

/** Time until the dialog's views exist and its opening animation has ended, in milliseconds. */
const FOCUS_DELAY_MS = 500;

/** Android's screen reader can't focus plain containers, such as the dialog itself. */
const firstTextOf = (element: HostInstance): HostInstance | undefined => {
  if (element.tagName === 'RN:Paragraph' && element.textContent) return element;
  for (let child = element.firstElementChild; child; child = child.nextElementSibling) {
    const text = firstTextOf(child as HostInstance);
    if (text) return text;
  }
  return undefined;
};

/** Screen readers restore the previous focus by themselves. */
export const dialogFocus: DialogFocus = {
  closeKeyboard: () => Keyboard.dismiss(),
  enter: dialog => {
    const timer = setTimeout(
      () => AccessibilityInfo.sendAccessibilityEvent(firstTextOf(dialog) ?? dialog, 'focus'),
      FOCUS_DELAY_MS,
    );
    return () => clearTimeout(timer);
  },
};
