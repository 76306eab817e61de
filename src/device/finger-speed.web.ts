import { speedAfter, type TouchPoint } from './touch-path';
import type { FingerSpeed } from './types/interaction';

/** Paths of the active touches, by pointer id. */
const paths = new Map<number, TouchPoint[]>();
let speed = { x: 0, y: 0 };

const pointOf = ({ clientX, clientY, timeStamp }: PointerEvent): TouchPoint => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

const listen = (
  type: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel',
  listener: (event: PointerEvent) => void,
) => window.addEventListener(type, listener, { capture: true, passive: true });

listen('pointerdown', event => paths.set(event.pointerId, [pointOf(event)]));
listen('pointermove', event => paths.get(event.pointerId)?.push(pointOf(event)));
listen('pointerup', event => {
  speed = speedAfter(paths.get(event.pointerId) ?? [], event.timeStamp);
  paths.delete(event.pointerId);
});
listen('pointercancel', event => {
  speed = { x: 0, y: 0 };
  paths.delete(event.pointerId);
});

export const speedAtRelease: FingerSpeed = () => speed;
