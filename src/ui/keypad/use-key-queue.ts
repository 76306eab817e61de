import { useLayoutEffect, useRef } from 'react';

/**
 * Hands keys over one by one, each after the screen has taken in the one before: two thumbs can touch
 * within one frame, and the second key must not be added to the text that the first one found.
 */
export function useKeyQueue<Key>(onKey: (key: Key) => void) {
  const latest = useRef(onKey);
  const waiting = useRef<Key[]>([]);
  const busy = useRef(false);
  useLayoutEffect(() => {
    latest.current = onKey;
  });

  const next = () => {
    const key = waiting.current.shift();
    busy.current = key !== undefined;
    if (key === undefined) return;
    latest.current(key);
    // comes after the update that the key has caused
    queueMicrotask(next);
  };
  return (key: Key) => {
    waiting.current.push(key);
    if (!busy.current) next();
  };
}
