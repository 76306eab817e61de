import type { PadKey } from './pads';

export const CODE_LENGTH = 6;

/** Code after a key press. After an error, delete clears the code and a digit replaces a complete one. */
export const pressCodeKey = (code: string, key: PadKey, hasError: boolean) => {
  if (key === 'delete') return hasError ? '' : code.slice(0, -1);
  if (code.length < CODE_LENGTH) return code + key;
  return hasError ? key : code;
};
