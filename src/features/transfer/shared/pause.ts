/** Milliseconds from one sheet or page to the next, in which the first is seen to go. */
export const CHANGE_MS = 300;

export const pause = (milliseconds: number) =>
  new Promise<void>(resolve => setTimeout(resolve, milliseconds));
