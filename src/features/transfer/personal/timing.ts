/** Lets one sheet or page disappear before the next one opens. */
export const SWITCH_DELAY_MS = 300;
