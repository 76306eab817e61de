import type { Hono } from 'hono';
import type { ReAuthForm } from '@/features/identity/api';
import type { World } from '../base/world';
import { answerRefusal, type Api } from '../http/api';
import { Call } from '../http/call';
import { refuse } from '../http/refusal';
import { checkSentCode } from '../login/proofs';
import { checkFourFactors } from './four-factors';

/** Closed to whoever has yet to confirm their identity. */
const CLOSED = '/admin/user/asset/withdrawal/detail/*';

export const closeToUnconfirmed = (app: Hono, world: World) =>
  app.use(CLOSED, async (context, next) => {
    try {
      const { account } = new Call(world, context, {});
      if (world.unconfirmed.has(account.id)) refuse('confirmIdentity');
    } catch (refusal) {
      return answerRefusal(context, refusal);
    }
    return next();
  });

/** Somebody who was verified long ago confirms who they are, with a code sent to the phone of their bank. */
export const confirmationRoutes = ({ get, post }: Api) => {
  get<number>('/system/user/certificate/reAuth/checking', ({ world, account }) =>
    world.unconfirmed.has(account.id) ? 1 : 0,
  );
  post('/system/user/certificate/reAuth/phone/captcha', call =>
    call.world.sentCodes.send(call.text('phone')),
  );
  post('/system/user/certificate/reAuth/check', call => {
    checkSentCode(call, call.text('phone'), call.text('phoneCaptcha'));
    checkFourFactors(call);
  });
  post('/system/user/certificate/reAuth/update', call => {
    const { world, account } = call;
    const spend = checkSentCode(call, call.text('phone'), call.text('phoneCaptcha'));
    checkFourFactors(call);
    spend();
    const { name, idCardNumber, bankAccountNumber } = call.fields as unknown as ReAuthForm;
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
