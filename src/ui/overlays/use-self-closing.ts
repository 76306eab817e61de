import { useState } from 'react';

const NOTHING = Symbol('nothing');

/**
 * For sheets that close by themselves before their owner clears `visible`. `turn` changes when the owner
 * shows the sheet again without having cleared it.
 */
export function useSelfClosing(visible: boolean, turn?: number) {
  const [closed, setClosed] = useState<unknown>(NOTHING);
  if (!visible && closed !== NOTHING) setClosed(NOTHING);
  return { open: visible && closed !== turn, close: () => setClosed(turn) };
}
