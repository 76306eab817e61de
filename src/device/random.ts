import * as Crypto from 'expo-crypto';

/** Bytes from the system's secure source, for keys and for what must not be guessed. */
export const randomBytes = (length: number): Uint8Array => Crypto.getRandomBytes(length);
