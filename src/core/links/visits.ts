/** Milliseconds by which the link may follow the answer. */
const LATE_MS = 1000;

const visits = new Set<object>();
let lastEnd = 0;

/**
 * For a visit to an app that comes back by a link to our main screen. That link is only to bring this app to the
 * front: the user goes on with what they were at.
 */
export const beginVisit = () => {
  const visit = {};
  visits.add(visit);
  return () => {
    if (visits.delete(visit)) lastEnd = Date.now();
  };
};

export const isVisiting = () => visits.size > 0 || Date.now() - lastEnd < LATE_MS;
