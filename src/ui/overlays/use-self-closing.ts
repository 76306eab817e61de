import { useState } from 'react';

const NOTHING = Symbol('nothing');

/** Lets a sheet close before its parent clears `visible`. A new `showCount` opens it again. */
export function useSelfClosing(visible: boolean, showCount?: number) {
  const [closed, setClosed] = useState<unknown>(NOTHING);
  if (!visible && closed !== NOTHING) setClosed(NOTHING);
  return { open: visible && closed !== showCount, close: () => setClosed(showCount) };
}
