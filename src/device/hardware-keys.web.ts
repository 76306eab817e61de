import { isField } from './is-field.web';
import type { HardwareKeys } from './types';

const isButton = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('button, [role="button"]');

export const hardwareKeys: HardwareKeys = {
  subscribe: (view, listener) => {
    const pad = view as unknown as HTMLElement;
    const press = (event: KeyboardEvent) => {
      const covered = pad.closest('[inert]') !== null || pad.offsetParent === null;
      const own = event.key === 'Enter' && isButton(event.target);
      if (covered || own || isField(event.target) || event.ctrlKey || event.metaKey) return;
      if (listener(event.key)) event.preventDefault();
    };
    // a mouse leaves the focus where it is, so that Enter does not repeat the key it pressed last
    const keepFocus = (event: MouseEvent) => event.preventDefault();
    window.addEventListener('keydown', press);
    pad.addEventListener('mousedown', keepFocus);
    return () => {
      window.removeEventListener('keydown', press);
      pad.removeEventListener('mousedown', keepFocus);
    };
  },
};
