import type { HardwareKeys } from './types';

/** A keyboard beside a phone types into text fields only. */
export const hardwareKeys: HardwareKeys = { subscribe: () => () => {} };
