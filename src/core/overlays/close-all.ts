const listeners = new Set<() => void>();

/** Registers an overlay that any code can open, such as an alert, so that `closeOverlays` closes it. */
export const onOverlaysClose = (close: () => void) => {
  listeners.add(close);
  return () => {
    listeners.delete(close);
  };
};

/** Closes all app-wide overlays, after a logout or when a deep link opens another screen. */
export const closeOverlays = () => listeners.forEach(close => close());
