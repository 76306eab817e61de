import { createHmac, randomBytes } from 'node:crypto';
import type { Account } from '../accounts/accounts';
import type { Clock } from '../base/clock';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP_MS = 30_000;

/** Random Base32 key of 32 characters. */
export const createKey = () => [...randomBytes(32)].map(byte => ALPHABET[byte % 32]).join('');

const readKey = (key: string) => {
  const bits = [...key]
    .map(letter => ALPHABET.indexOf(letter).toString(2).padStart(5, '0'))
    .join('');
  return Buffer.from((bits.match(/.{8}/g) ?? []).map(byte => parseInt(byte, 2)));
};

const stepAt = (time: number) => Math.floor(time / STEP_MS);

/** Code of one time step (RFC 6238). */
const codeOf = (key: string, step: number) => {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const hash = createHmac('sha1', readKey(key)).update(counter).digest();
  const offset = (hash.at(-1) ?? 0) & 15;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
};

/** Code that an authenticator app shows at the given time. */
export const totpCode = (key: string, time: number) => codeOf(key, stepAt(time));

type Owner = Pick<Account, 'authenticator'>;

/**
 * Checks a code and marks it as used. Codes of the previous and the next time step are accepted as
 * well, as phone clocks are not exact.
 */
export const spendTotpCode = ({ authenticator }: Owner, time: number, code: string) => {
  const { key, lastStep } = authenticator;
  if (!key) return false;
  const now = stepAt(time);
  const step = [now, now - 1, now + 1].find(one => one > lastStep && codeOf(key, one) === code);
  if (step === undefined) return false;
  authenticator.lastStep = step;
  return true;
};

/** Current code of an account's authenticator; empty without one. */
export const totpNow = ({ authenticator: { key } }: Owner, clock: Clock) =>
  key ? totpCode(key, clock.now()) : '';

/** Advances the clock to the next time step if the current code has been used. */
export const skipUsedTotpCode = ({ authenticator: { lastStep } }: Owner, clock: Clock) => {
  if (stepAt(clock.now()) <= lastStep) clock.set((lastStep + 1) * STEP_MS);
};
