import type { DialogFocus } from './types';

export const dialogFocus: DialogFocus = {
  enter: dialog => {
    const node = dialog as unknown as HTMLElement;
    const before = document.activeElement;
    // a field of the dialog may have taken the focus already
    if (!node.contains(before)) node.focus({ preventScroll: true });
    return () => {
      // what lies below can take the focus only after this dialog has gone
      setTimeout(() => {
        const free = !document.activeElement || document.activeElement === document.body;
        if (free && before instanceof HTMLElement) before.focus({ preventScroll: true });
      });
    };
  },
};
