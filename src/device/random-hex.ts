import { randomBytes } from './random';

/** Two letters for each byte from the system's secure source. */
export const randomHex = (bytes: number) =>
  Array.from(randomBytes(bytes), byte => byte.toString(16).padStart(2, '0')).join('');
