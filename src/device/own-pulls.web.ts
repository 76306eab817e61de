import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/** Whether something between the touched element and the frame can still scroll back to its top. */
const isScrolled = (touched: EventTarget | null, frame: Element) => {
  let element = touched instanceof Element ? touched : null;
  while (element && element !== frame.parentElement) {
    if (element.scrollTop > 0) return true;
    element = element.parentElement;
  }
  return false;
};

/**
 * Leaves a finger that draws the content of the frame down from its top to the app: the browser would take
 * it for the start of scrolling, and end every gesture that follows it.
 */
export const useOwnPulls = (frame: RefObject<View | null>) => {
  useEffect(() => {
    const element: unknown = frame.current;
    if (!(element instanceof HTMLElement)) return;
    let from: Touch | undefined;
    let pulls: boolean | undefined;

    const start = ({ touches, target }: TouchEvent) => {
      from = touches[0];
      pulls = touches.length > 1 || isScrolled(target, element) ? false : undefined;
    };
    const move = (event: TouchEvent) => {
      const [to] = event.touches;
      if (!from || !to) return;
      pulls ??= to.clientY - from.clientY > Math.abs(to.clientX - from.clientX);
      if (pulls && event.cancelable) event.preventDefault();
    };
    element.addEventListener('touchstart', start, { passive: true });
    element.addEventListener('touchmove', move, { passive: false });
    return () => {
      element.removeEventListener('touchstart', start);
      element.removeEventListener('touchmove', move);
    };
  }, [frame]);
};
