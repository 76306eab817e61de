import type { Account } from '../accounts/accounts';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';

/*
 * What a call must bring before it is believed. Captchas and sent codes count once: the function that
 * comes back spends them, so that a call which is to come again with a TOTP code still has them.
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
 * Asks for a TOTP code where the account wants it: the first attempt is refused, and the same call
 * must come again with the code and the batch of that attempt.
 */
export const checkTotp = (call: Call, account: Account, purpose: 'login' | 'pay') => {
  const { on, [purpose]: wanted } = account.authenticator;
  if (!on || !wanted) return;
  const { stepUps } = call.world;
  const { totpCode, totpBatchCode } = call.fields;
  if (totpCode === undefined) {
    stepUps.ask(account, totpBatchCode);
    refuse('totpRequired');
  }
  if (!stepUps.answer(account, totpBatchCode, totpCode)) refuse('wrongTotp');
};
