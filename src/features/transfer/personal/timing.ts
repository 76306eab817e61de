/** Time for a sheet or page to close before the next one opens. */
export const SWITCH_DELAY_MS = 300;
