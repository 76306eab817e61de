import type { DialogFocus } from './types/interaction';

export const dialogFocus: DialogFocus = {
  // `enter` takes the focus from the field, and restores it
  closeKeyboard: () => {},
  enter: dialog => {
    const node = dialog as unknown as HTMLElement;
    const before = document.activeElement;
    // a field of the dialog may already have the focus
    if (!node.contains(before)) node.focus({ preventScroll: true });
    return () => {
      // delayed, as the content below the dialog is inert until the dialog has closed
      setTimeout(() => {
        const free = !document.activeElement || document.activeElement === document.body;
        if (free && before instanceof HTMLElement) before.focus({ preventScroll: true });
      });
    };
  },
};
