/** Time after the end of a visit in which its deep link may still arrive. */
const LINK_DELAY_MS = 1000;

const visits = new Set<object>();
let lastEnd = 0;

/**
 * Call it before opening another app that returns through a deep link to our main screen, and the returned function
 * when its result has arrived. The link is then ignored, so that the user stays on the current screen.
 */
export const beginVisit = () => {
  const visit = {};
  visits.add(visit);
  return () => {
    if (visits.delete(visit)) lastEnd = Date.now();
  };
};

export const isVisiting = () => visits.size > 0 || Date.now() - lastEnd < LINK_DELAY_MS;
