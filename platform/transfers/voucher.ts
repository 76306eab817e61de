import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { paper } from '../files/papers';

const PLACE = `${PICTURES}/transfers/receipt.png`;

/** The stored proof of a payment. */
export const voucher = ({ files, address }: World) => {
  files.put(PLACE, paper);
  return address + PLACE;
};
