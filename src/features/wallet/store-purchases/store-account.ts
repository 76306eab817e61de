import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useUserInfo } from '@/core/stores/session';

/** Anonymous id of the current user, as a UUID because the store accepts no other format. */
export const storeAccount = () => {
  const digits = bytesToHex(sha256(utf8ToBytes(useUserInfo.getState().user?.id ?? '')));
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12}).*$/, '$1-$2-$3-$4-$5');
};
