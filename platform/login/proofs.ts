import type { Account } from '../accounts/accounts';
import type { Call } from '../http/call';
import { refuse } from '../http/refusal';

/*
 * Checks of captchas and codes, which can be used once. The returned function marks them as used,
 * so that a request that is repeated with a TOTP code can still use them.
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
  if (!world.sentCodes.isValid(to, code)) refuse('wrongSentCode');
  return () => world.sentCodes.spend(to);
};

/**
 * Requires a TOTP code if the account has enabled that. The first request is refused and must be
 * repeated with the code and the same batch.
 */
export const checkTotp = (call: Call, account: Account, purpose: 'login' | 'pay') => {
  const { on, [purpose]: isRequired } = account.authenticator;
  if (!on || !isRequired) return;
  const { stepUps } = call.world;
  const { totpCode, totpBatchCode } = call.fields;
  if (totpCode === undefined) {
    stepUps.start(account, totpBatchCode);
    refuse('totpRequired');
  }
  if (!stepUps.finish(account, totpBatchCode, totpCode)) refuse('wrongTotp');
};
