import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/**
 * Hands keys over one by one, each to the handler that knows the key before: two thumbs can touch within
 * one frame, and the second key must not be added to the text that the first one found.
 */
export function useKeyQueue<Key>(onKey: (key: Key) => void) {
  const queue = useRef({
    latest: onKey,
    waiting: [] as Key[],
    /** A key has been handed over, and its outcome is not yet rendered. */
    busy: false,
    pause: undefined as ReturnType<typeof setTimeout> | undefined,
  });
  /** It is rendered together with what a key has changed, however long that takes. */
  const [turn, setTurn] = useState(0);

  const next = () => {
    const { current } = queue;
    clearTimeout(current.pause);
    const key = current.waiting.shift();
    current.busy = key !== undefined;
    if (key === undefined) return;
    setTurn(count => count + 1);
    try {
      current.latest(key);
    } catch (problem) {
      current.pause = setTimeout(next);
      throw problem;
    }
  };

  useLayoutEffect(() => {
    const { current } = queue;
    if (current.latest === onKey) return;
    current.latest = onKey;
    if (current.busy) next();
  });

  // in an overlay the new handler comes one commit later, but before any timer; a key that changed nothing brings none
  const goOn = useEffectEvent(next);
  useLayoutEffect(() => {
    const { current } = queue;
    if (current.busy) current.pause = setTimeout(() => goOn());
  }, [turn]);
  useEffect(() => {
    const { current } = queue;
    return () => clearTimeout(current.pause);
  }, []);

  return (key: Key) => {
    queue.current.waiting.push(key);
    if (!queue.current.busy) next();
  };
}
