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

const stepAt = (time: number) => Math.floor(time / STEP_MS);

/** The code of one half minute (RFC 6238). */
const codeOf = (key: string, step: number) => {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const hash = createHmac('sha1', readKey(key)).update(counter).digest();
  const offset = (hash.at(-1) ?? 0) & 15;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
};

/** What an authenticator app shows at a time. */
export const totpCode = (key: string, time: number) => codeOf(key, stepAt(time));

type Owner = Pick<Account, 'authenticator'>;

/**
 * Whether a code is right, which it is once. Phones' clocks differ a little: the codes before and after count,
 * too. Without a key there is no right code.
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

/** What the authenticator app of an account shows now; nothing for one without such an app. */
export const totpNow = ({ authenticator: { key } }: Owner, clock: Clock) =>
  key ? totpCode(key, clock.now()) : '';

/** Whoever has used the code of this half minute waits for the next one. */
export const waitForTotpCode = ({ authenticator: { lastStep } }: Owner, clock: Clock) => {
  if (stepAt(clock.now()) <= lastStep) clock.set((lastStep + 1) * STEP_MS);
};
