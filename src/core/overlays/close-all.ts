const listeners = new Set<() => void>();

/** For what anything may open over every screen. */
export const onOverlaysClose = (close: () => void) => {
  listeners.add(close);
  return () => {
    listeners.delete(close);
  };
};

/** Takes away what belongs to a login that has ended, or to the page that a link has covered. */
export const closeOverlays = () => listeners.forEach(close => close());
