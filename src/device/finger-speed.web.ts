import { speedAfter, type Place } from './finger-way';
import type { FingerSpeed } from './types';

/** The ways of the fingers that are down. */
const ways = new Map<number, Place[]>();
let speed = { x: 0, y: 0 };

const placeOf = ({ clientX, clientY, timeStamp }: PointerEvent): Place => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

const listen = (
  type: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel',
  listener: (event: PointerEvent) => void,
) => window.addEventListener(type, listener, { capture: true, passive: true });

listen('pointerdown', event => ways.set(event.pointerId, [placeOf(event)]));
listen('pointermove', event => ways.get(event.pointerId)?.push(placeOf(event)));
listen('pointerup', event => {
  speed = speedAfter(ways.get(event.pointerId) ?? [], event.timeStamp);
  ways.delete(event.pointerId);
});
listen('pointercancel', event => {
  speed = { x: 0, y: 0 };
  ways.delete(event.pointerId);
});

export const speedAtRelease: FingerSpeed = () => speed;
