import { createHmac, randomBytes } from 'node:crypto';
import type { Account } from '../accounts/accounts';
import type { Clock } from '../base/clock';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP_MS = 30_000;

/** 32 letters that an authenticator app takes as a key. */
export const createKey = () => [...randomBytes(32)].map(byte => ALPHABET[byte % 32]).join('');

const readKey = (key: string) => {
  const bits = [...key]
    .map(letter => ALPHABET.indexOf(letter).toString(2).padStart(5, '0'))
    .join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map(byte => parseInt(byte, 2)));
};

/** The code that an authenticator app shows at a time (RFC 6238). */
export const totpCode = (key: string, time: number) => {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(time / STEP_MS)));
  const hash = createHmac('sha1', readKey(key)).update(counter).digest();
  const offset = (hash.at(-1) ?? 0) & 15;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
};

/** Phones' clocks differ a little: the codes before and after count too. */
export const isTotpCode = (key: string, time: number, code: string) =>
  [0, -STEP_MS, STEP_MS].some(shift => totpCode(key, time + shift) === code);

/** What the authenticator app of an account shows now; nothing for one without such an app. */
export const totpNow = ({ authenticator: { key } }: Account, clock: Clock) =>
  key ? totpCode(key, clock.now()) : '';
