/** Phones support `hitSlop`, so nothing is needed here. */
export function TouchMargin(_: { by: number }) {
  return null;
}
