/**
 * Whether an event target is a text field. On phones fields handle their touches themselves, so
 * none is.
 */
export const isField = (_target: unknown) => false;
