import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { paper } from '../files/papers';

const PATH = `${PICTURES}/transfers/receipt.png`;

/** Stores a payment voucher and returns its address. */
export const voucher = ({ files, address }: World) => {
  files.put(PATH, paper);
  return address + PATH;
};
