/** The system widens touch areas itself, by `hitSlop`. */
export function TouchMargin(_: { by: number }) {
  return null;
}
