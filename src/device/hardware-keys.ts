import type { HardwareKeys } from './types/interaction';

/** Phones only send hardware keys to text fields. */
export const hardwareKeys: HardwareKeys = { subscribe: () => () => {} };
