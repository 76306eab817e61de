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

/** Points that a mouse may move between pressing and letting go, and still press what lies under it. */
const STILL = 10;

type Follow = {
  /** Points that the finger has gone down. */
  onPull: (distance: number) => void;
  onRelease: () => void;
};

/**
 * Leaves a finger that pulls the content of the frame down from its top to the app: the browser would take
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
      if (pulls === undefined) {
        pulls = down > Math.abs(to.clientX - from.clientX);
        // what was pressed at the start is not pressed any more
        const cancelled = { bubbles: true, changedTouches: [...event.changedTouches] };
        if (pulls) event.target?.dispatchEvent(new TouchEvent('touchcancel', cancelled));
      }
      if (!pulls) return;
      if (event.cancelable) event.preventDefault();
      onPull(Math.max(0, down));
    };
    const end = ({ isTrusted }: TouchEvent) => {
      if (!isTrusted) return;
      if (pulls) onRelease();
      pulls = false;
    };

    // a mouse that pulls would press the row that it took hold of
    let pressedAt = 0;
    const press = ({ clientY }: PointerEvent) => {
      pressedAt = clientY;
    };
    const click = (event: MouseEvent) => {
      const isByPointer = event.detail > 0;
      if (isByPointer && Math.abs(event.clientY - pressedAt) > STILL) event.stopPropagation();
    };

    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('touchstart', start, { signal, passive: true });
    element.addEventListener('touchmove', move, { signal, passive: false });
    element.addEventListener('touchend', end, { signal });
    element.addEventListener('touchcancel', end, { signal });
    element.addEventListener('pointerdown', press, { signal, capture: true });
    element.addEventListener('click', click, { signal, capture: true });
    return () => listening.abort();
  }, [frame]);
};
