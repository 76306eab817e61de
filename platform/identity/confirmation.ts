/*
 * Keeps accounts listed in `world.unconfirmed` away from the withdrawal details until their owner
 * has confirmed their identity again. The middleware answers blocked requests with a refusal,
 * while the routes report the flag, send a code, check the form and accept the update. A
 * successful update stores the new data and takes the account off the list.
 */
import type { Hono } from 'hono';
import type { ReAuthForm } from '@/features/identity/api';
import type { World } from '../base/world';
import { answerRefusal, type Api } from '../http/api';
import { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { checkSentCode } from '../login/proofs';
import { checkFourFactors } from './four-factors';

/** Paths that are blocked until the user has confirmed their identity. */
const BLOCKED_PATHS = '/admin/user/asset/withdrawal/detail/*';

export const blockUnconfirmed = (app: Hono, world: World) =>
  app.use(BLOCKED_PATHS, async (context, next) => {
    // Only the lookup is guarded: `next()` runs after this block, so errors of later handlers are
    // not turned into refusals here.
    try {
      const { account } = new Call(world, context, {});
      if (world.unconfirmed.has(account.id)) refuse('confirmIdentity');
    } catch (refusal) {
      return answerRefusal(context, refusal);
    }
    return next();
  });

/**
 * Repeated confirmation of a verified identity, with a code sent to the phone number registered at
 * the bank.
 */
export const confirmationRoutes = ({ get, post }: Api) => {
  get<number>('/system/user/certificate/reAuth/checking', ({ world, account }) =>
    world.unconfirmed.has(account.id) ? 1 : 0,
  );
  post('/system/user/certificate/reAuth/phone/captcha', call =>
    call.world.sentCodes.send(call.text('phone')),
  );
  post('/system/user/certificate/reAuth/check', call => {
    // The returned function is not called, so this step leaves the code unspent for the update
    // that follows.
    checkSentCode(call, call.text('phone'), call.text('phoneCaptcha'));
    checkFourFactors(call);
  });
  post('/system/user/certificate/reAuth/update', call => {
    const { world, account } = call;
    const spend = checkSentCode(call, call.text('phone'), call.text('phoneCaptcha'));
    checkFourFactors(call);
    // Spent only after the four-factor check, so refused data does not cost the user the code.
    spend();
    const { name, idCardNumber, bankAccountNumber } = call.fields as unknown as ReAuthForm;
    // The empty photo list is a mere default: photos of an earlier certificate survive, while the
    // three submitted values replace the old ones.
    account.certificate = {
      photos: [],
      ...account.certificate,
      realName: name,
      idCardNumber,
      bankAccountNumber,
    };
    world.unconfirmed.delete(account.id);
  });
};
