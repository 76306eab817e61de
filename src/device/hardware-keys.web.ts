import { isField } from './is-field.web';
import type { HardwareKeys } from './types/interaction';

const isButton = (target: EventTarget | null) =>
  target instanceof HTMLElement && target.matches('button, [role="button"]');

export const hardwareKeys: HardwareKeys = {
  subscribe: (view, listener) => {
    const pad = view as unknown as HTMLElement;
    const press = (event: KeyboardEvent) => {
      const isHidden = pad.closest('[inert]') !== null || pad.offsetParent === null;
      const pressesButton = event.key === 'Enter' && isButton(event.target);
      if (isHidden || pressesButton || isField(event.target) || event.ctrlKey || event.metaKey)
        return;
      if (listener(event.key)) event.preventDefault();
    };
    // clicks do not move the focus, so that Enter does not press the last clicked key again
    const keepFocus = (event: MouseEvent) => event.preventDefault();
    window.addEventListener('keydown', press);
    pad.addEventListener('mousedown', keepFocus);
    return () => {
      window.removeEventListener('keydown', press);
      pad.removeEventListener('mousedown', keepFocus);
    };
  },
};
