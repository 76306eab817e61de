/** Keeps what is covered, or beside the screen, from fingers, the keyboard and screen readers. */
export const reachable = (is: boolean) => ({ 'aria-hidden': !is, inert: !is });
