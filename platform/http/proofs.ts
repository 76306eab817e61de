import type { Account } from '../world/accounts';
import { isOneTimeCode } from '../world/one-time-codes';
import type { Call } from './call';
import { refuse } from './refusal';

/*
 * What a call must bring before it is believed. Captchas and sent codes count once: the function that
 * comes back spends them, so that a call which is to come again with a one-time code still has them.
 */

export const checkCaptcha = (call: Call) => {
  const { captchas } = call.world;
  const key = call.text('captchaKey');
  const spend = () => captchas.spend(key);
  const outcome = captchas.check(key, call.text('captcha'));
  if (outcome === 'right') return spend;
  spend();
  return refuse(outcome === 'wrong' ? 'wrongCaptcha' : 'spentCaptcha');
};

export const checkSentCode = ({ world }: Call, to: string, code: string) => {
  if (!world.sentCodes.fits(to, code)) refuse('wrongSentCode');
  return () => world.sentCodes.spend(to);
};

/**
 * Asks for a one-time code where the account wants it: the first attempt is refused, and the same call
 * must come again with the code and the batch of that attempt.
 */
export const checkOneTimeCode = (call: Call, account: Account, purpose: 'login' | 'pay') => {
  const { key, on, [purpose]: wanted } = account.authenticator;
  if (!on || !wanted) return;
  const { clock, stepUps } = call.world;
  const { totpCode, totpBatchCode } = call.fields;
  const attempt = `${account.id} ${String(totpBatchCode)}`;
  if (totpCode === undefined) {
    stepUps.add(attempt);
    refuse('oneTimeCode');
  }
  if (!stepUps.has(attempt) || !isOneTimeCode(key, clock.now(), String(totpCode))) {
    refuse('wrongOneTimeCode');
  }
  stepUps.delete(attempt);
};
