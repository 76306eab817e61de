import { useState } from 'react';

const NOTHING = Symbol('nothing');

/** Lets a sheet close before its parent clears `visible`. A new `openCount` opens it again. */
export function useSelfClosing(visible: boolean, openCount?: number) {
  const [closed, setClosed] = useState<unknown>(NOTHING);
  if (!visible && closed !== NOTHING) setClosed(NOTHING);
  return { open: visible && closed !== openCount, close: () => setClosed(openCount) };
}
