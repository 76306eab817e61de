import { useEffect, useRef } from 'react';
import { useOpenings } from './use-openings';

/**
 * Tells, after a wait, whether the user still has the component before them: whoever has closed a form or a
 * sheet sends nothing from it, also when they have opened it anew meanwhile. `open` is false while a sheet slides
 * out, still drawn. For a whole screen there is `isOnTop` of `useStack`, for the question of a dialog the
 * `isWanted` that its button gets.
 */
export function useStillThere(open = true) {
  const opening = useOpenings(open);
  const present = useRef<number>(undefined);
  useEffect(() => {
    present.current = open ? opening : undefined;
    return () => {
      present.current = undefined;
    };
  }, [open, opening]);
  return () => present.current === opening;
}
