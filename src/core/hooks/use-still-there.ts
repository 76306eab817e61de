import { useEffect, useRef } from 'react';

/**
 * Tells, after a wait, whether the user still has the component before them: whoever has closed a form or a
 * sheet sends nothing from it. `open` is false while a sheet slides out, still drawn. For a whole screen
 * there is `isOnTop` of `useStack`, for the question of a dialog the `isWanted` that its button gets.
 */
export function useStillThere(open = true) {
  const isThere = useRef(open);
  useEffect(() => {
    isThere.current = open;
    return () => {
      isThere.current = false;
    };
  }, [open]);
  return () => isThere.current;
}
