import type { PadKey } from './pads';

export const CODE_LENGTH = 6;

/**
 * The code after a key was pressed. After a refusal the delete key empties it, and a digit on a full code
 * begins a new one.
 */
export const pressCodeKey = (code: string, key: PadKey, refused: boolean) => {
  if (key === 'delete') return refused ? '' : code.slice(0, -1);
  if (code.length < CODE_LENGTH) return code + key;
  return refused ? key : code;
};
