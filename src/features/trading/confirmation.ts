/** Value of the prompt settings with which the user confirms an order or its cancellation first. */
export const ASKS_FIRST = 1;
