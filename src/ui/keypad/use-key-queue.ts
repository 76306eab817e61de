import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

/**
 * Passes key presses to `onKey` one at a time, each to the handler rendered after the previous key. Two
 * thumbs can touch within one frame, and the second digit must not be appended to a stale code.
 */
export function useKeyQueue<Key>(onKey: (key: Key) => void) {
  const queue = useRef({
    latest: onKey,
    waiting: [] as Key[],
    /** Set while the result of the last key is not rendered yet. */
    busy: false,
    pause: undefined as ReturnType<typeof setTimeout> | undefined,
  });
  /** Changed with each key, to run an effect after the key's changes are rendered. */
  const [keyCount, setKeyCount] = useState(0);

  const next = () => {
    const { current } = queue;
    clearTimeout(current.pause);
    const key = current.waiting.shift();
    current.busy = key !== undefined;
    if (key === undefined) return;
    setKeyCount(count => count + 1);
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

  // without a new handler the key changed nothing: continue. The timeout waits for overlays, where the
  // new handler arrives one commit later.
  const onTimeout = useEffectEvent(next);
  useLayoutEffect(() => {
    const { current } = queue;
    if (current.busy) current.pause = setTimeout(() => onTimeout());
  }, [keyCount]);
  useEffect(() => {
    const { current } = queue;
    return () => clearTimeout(current.pause);
  }, []);

  return (key: Key) => {
    queue.current.waiting.push(key);
    if (!queue.current.busy) next();
  };
}
