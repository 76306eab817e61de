import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

/** Whether an element between the touched one and the frame is scrolled down. */
const isScrolled = (touched: EventTarget | null, frame: Element) => {
  let element = touched instanceof Element ? touched : null;
  while (element && element !== frame.parentElement) {
    if (element.scrollTop > 0) return true;
    element = element.parentElement;
  }
  return false;
};

/** Mouse movements up to this distance still count as a click, in points. */
const CLICK_TOLERANCE = 10;

type PullListener = {
  /** Reports the distance that the finger has moved down, in points. */
  onPull: (distance: number) => void;
  onRelease: () => void;
};

/**
 * Takes over pulls that start at the top of the frame's content. Otherwise the browser would treat
 * them as scrolling and cancel the app's gestures.
 */
export const useBrowserPulls = (frame: RefObject<View | null>, listener?: PullListener) => {
  const onPull = useEffectEvent((distance: number) => listener?.onPull(distance));
  const onRelease = useEffectEvent(() => listener?.onRelease());

  useEffect(() => {
    const element: unknown = frame.current;
    if (!(element instanceof HTMLElement)) return;
    let start: Touch | undefined;
    let isPull: boolean | undefined;

    const touchStart = ({ touches, target }: TouchEvent) => {
      start = touches[0];
      isPull = touches.length > 1 || isScrolled(target, element) ? false : undefined;
    };
    const touchMove = (event: TouchEvent) => {
      const [current] = event.touches;
      if (!start || !current) return;
      const down = current.clientY - start.clientY;
      if (isPull === undefined) {
        isPull = down > Math.abs(current.clientX - start.clientX);
        // release the element that was pressed at the start of the touch
        const cancelled = { bubbles: true, changedTouches: [...event.changedTouches] };
        if (isPull) event.target?.dispatchEvent(new TouchEvent('touchcancel', cancelled));
      }
      if (!isPull) return;
      if (event.cancelable) event.preventDefault();
      onPull(Math.max(0, down));
    };
    const touchEnd = ({ isTrusted }: TouchEvent) => {
      if (!isTrusted) return;
      if (isPull) onRelease();
      isPull = false;
    };

    // a pull with the mouse must not click the row under it
    let pressedAt = 0;
    const press = ({ clientY }: PointerEvent) => {
      pressedAt = clientY;
    };
    const click = (event: MouseEvent) => {
      const isByPointer = event.detail > 0;
      if (isByPointer && Math.abs(event.clientY - pressedAt) > CLICK_TOLERANCE)
        event.stopPropagation();
    };

    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('touchstart', touchStart, { signal, passive: true });
    element.addEventListener('touchmove', touchMove, { signal, passive: false });
    element.addEventListener('touchend', touchEnd, { signal });
    element.addEventListener('touchcancel', touchEnd, { signal });
    element.addEventListener('pointerdown', press, { signal, capture: true });
    element.addEventListener('click', click, { signal, capture: true });
    return () => listening.abort();
  }, [frame]);
};
