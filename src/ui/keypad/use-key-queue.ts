import { useEffect, useLayoutEffect, useRef } from 'react';

/** A key that changes nothing brings no new handler; the next one goes on after a frame. */
const FRAME_MS = 16;

/**
 * Hands keys over one by one, each to the handler that knows the key before: two thumbs can touch within
 * one frame, and the second key must not be added to the text that the first one found.
 */
export function useKeyQueue<Key>(onKey: (key: Key) => void) {
  const queue = useRef({
    latest: onKey,
    waiting: [] as Key[],
    /** Set while a key has been handed over and its outcome is not yet rendered. */
    pause: undefined as ReturnType<typeof setTimeout> | undefined,
  });

  const next = () => {
    const { current } = queue;
    clearTimeout(current.pause);
    current.pause = undefined;
    const key = current.waiting.shift();
    if (key === undefined) return;
    current.pause = setTimeout(next, FRAME_MS);
    current.latest(key);
  };

  useLayoutEffect(() => {
    const { current } = queue;
    if (current.latest === onKey) return;
    current.latest = onKey;
    if (current.pause !== undefined) next();
  });
  useEffect(() => {
    const { current } = queue;
    return () => clearTimeout(current.pause);
  }, []);

  return (key: Key) => {
    queue.current.waiting.push(key);
    if (queue.current.pause === undefined) next();
  };
}
