import { useEffect, useEffectEvent, type RefObject } from 'react';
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

type Follow = {
  /** Points that the finger has gone down. */
  onPull: (distance: number) => void;
  onRelease: () => void;
};

/**
 * Leaves a finger that draws the content of the frame down from its top to the app: the browser would take
 * it for the start of scrolling, and end every gesture that follows it.
 */
export const useBrowserPulls = (frame: RefObject<View | null>, follow?: Follow) => {
  const onPull = useEffectEvent((distance: number) => follow?.onPull(distance));
  const onRelease = useEffectEvent(() => follow?.onRelease());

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
      const down = to.clientY - from.clientY;
      pulls ??= down > Math.abs(to.clientX - from.clientX);
      if (!pulls) return;
      if (event.cancelable) event.preventDefault();
      onPull(Math.max(0, down));
    };
    const end = () => {
      if (pulls) onRelease();
      pulls = false;
    };

    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('touchstart', start, { signal, passive: true });
    element.addEventListener('touchmove', move, { signal, passive: false });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', end, { signal });
    return () => listening.abort();
  }, [frame]);
};
