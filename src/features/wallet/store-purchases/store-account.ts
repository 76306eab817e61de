import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useUserInfo } from '@/core/stores/session';

/** The user whose login this is, as a store wants its accounts named: a UUID that says nothing else. */
export const storeAccount = () => {
  const digits = bytesToHex(sha256(utf8ToBytes(useUserInfo.getState().user?.id ?? '')));
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12}).*$/, '$1-$2-$3-$4-$5');
};
