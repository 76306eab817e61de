import { useEffect, useRef } from 'react';
import { useOpenCount } from './use-open-count';

/**
 * Returns a function that checks whether a form or sheet has stayed open since this render, to cancel a request
 * that the user no longer wants. It returns false even if the sheet was closed and opened again.
 *
 * For a whole screen use `isOnTop` of `useStack`, for a dialog the `isWanted` argument of its buttons.
 *
 * @param open Pass false during the closing animation, when the component is still mounted.
 */
export function useStillThere(open = true) {
  const openCount = useOpenCount(open);
  const shown = useRef<number>(undefined);
  useEffect(() => {
    shown.current = open ? openCount : undefined;
    return () => {
      shown.current = undefined;
    };
  }, [open, openCount]);
  return () => shown.current === openCount;
}
