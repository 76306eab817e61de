/** Time after the end of a visit in which its deep link may still arrive. */
const LINK_DELAY_MS = 1000;

const visits = new Set<object>();
let lastEnd = 0;

/**
 * Call it before opening another app that returns to this one through a deep link to the main screen. Call the
 * returned function once the other app's result has arrived. Links to the main screen are ignored until shortly after
 * that, so that the user stays on the current screen.
 */
export const beginVisit = () => {
  const visit = {};
  visits.add(visit);
  return () => {
    if (visits.delete(visit)) lastEnd = Date.now();
  };
};

export const isVisiting = () => visits.size > 0 || Date.now() - lastEnd < LINK_DELAY_MS;
