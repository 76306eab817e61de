/*
 * Binds and changes the phone number, e-mail address and WeChat identity of an account. A first
 * binding takes one request. A change takes two steps: the new value is verified and kept in
 * `account.proven`, then a second proof moves it into the account. That proof is a code sent to
 * the other bound address or one from the authenticator app.
 */
import type { TotpStepAnswer, WechatStatus } from '@/features/account/bindings/api';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { portrait } from '../files/portraits';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkSentCode } from '../login/proofs';
import { refuse } from '../http/refusal';

type Field = 'phone' | 'email';

const TAKEN = { phone: 'phoneTaken', email: 'emailTaken' } as const;
const UNPROVEN = { phone: 'phoneUnproven', email: 'emailUnproven' } as const;

const refuseTaken = ({ world, account }: Call, field: Field, value: string) => {
  const owner = world.accounts.by(field, value);
  // A value the account already holds itself passes.
  if (owner && owner !== account) refuse(TAKEN[field]);
};

/** Checks that a new phone number or e-mail address belongs to the user and is not in use. */
const checkNew = (call: Call, field: Field, value: string, code: string) => {
  refuseTaken(call, field, value);
  checkSentCode(call, value, code)();
  return value;
};

/**
 * Binds the first phone number or e-mail address. Later changes need a second proof, as a stolen
 * login must not be enough to take over the account.
 */
const bindFirst = (call: Call, field: Field, codeField: string) => {
  // An empty value counts as unbound, so this route works only until the field is filled.
  if (call.account[field]) refuse('boundAlready');
  call.account[field] = checkNew(call, field, call.text(field), call.text(codeField));
};

/** Last step of a change, which stores the verified value if it is still free. */
const finishChange = (call: Call, field: Field): true => {
  const { account } = call;
  const value = account.proven[field] ?? refuse(UNPROVEN[field]);
  // The verified value is removed before the last check, so it serves one attempt. If that attempt
  // is refused, the user has to verify the value again.
  delete account.proven[field];
  // Checked a second time because another account may have bound the value since the first step.
  refuseTaken(call, field, value);
  account[field] = value;
  return true;
};

/**
 * `proof` is the field that stays unchanged: a new phone number is confirmed through the bound
 * e-mail address, and the other way round.
 */
const finishBySentCode = (call: Call, field: Field, proof: Field, to: string, code: string) => {
  if (to !== call.account[proof]) refuse('wrongAddress');
  checkSentCode(call, to, code)();
  return finishChange(call, field);
};

/** The first request has empty fields and returns the batch for the second one. */
const finishByTotp = (call: Call, field: Field): TotpStepAnswer | true => {
  const { account, world } = call;
  const code = call.text('totpCode');
  // Without a code this only opens a batch named after the clock time. The client sends that name
  // back with the code, and `needSecondStep` tells it whether the authenticator is on.
  if (!code) {
    const totpBatchCode = String(world.clock.now());
    world.stepUps.start(account, totpBatchCode);
    return { needSecondStep: account.authenticator.on, totpBatchCode };
  }
  if (!world.stepUps.finish(account, call.text('totpBatchCode'), code)) refuse('wrongTotp');
  return finishChange(call, field);
};

const WECHAT_AVATAR = `${PICTURES}/people/wechat.png`;

/** WeChat profile, which is the same for all simulated users. */
const wechatProfile = ({ address }: World) => ({
  nickname: '晓岚在路上',
  avatarUrl: address + WECHAT_AVATAR,
});

/**
 * Stores the picture under the same path that `wechatProfile` appends to the server address, so
 * the two must stay in step.
 */
export const seedWechatProfile = ({ files }: World) => files.put(WECHAT_AVATAR, () => portrait(5));

export const bindingRoutes = ({ get, post }: Api) => {
  post('/system/user/bindLoginPhone', call => bindFirst(call, 'phone', 'phoneCode'));
  // Leaves the account's current number in place; the new one waits in `proven` for either of the
  // two routes below.
  post('/system/user/verifyPhoneSmsCode', call => {
    const phone = checkNew(call, 'phone', call.text('phoneNum'), call.text('smsCode'));
    call.account.proven.phone = phone;
  });
  post<true>('/system/user/verify-phone-secondstep-email', call =>
    finishBySentCode(call, 'phone', 'email', call.text('email'), call.text('emailCode')),
  );
  post<TotpStepAnswer | true>('/system/user/verify-phone-secondstep-totp', call =>
    finishByTotp(call, 'phone'),
  );

  post('/system/user/bindLoginEmail', call => bindFirst(call, 'email', 'emailCode'));
  post('/system/user/verifyChangeLoginEmail', call => {
    const email = checkNew(call, 'email', call.text('email'), call.text('emailCode'));
    call.account.proven.email = email;
  });
  post<true>('/system/user/verify-email-secondstep-phone', call =>
    finishBySentCode(call, 'email', 'phone', call.text('phoneNum'), call.text('smsCode')),
  );
  post<TotpStepAnswer | true>('/system/user/verify-email-secondstep-totp', call =>
    finishByTotp(call, 'email'),
  );

  // Nickname and avatar are present only while WeChat is bound, as spreading false adds no fields.
  get<WechatStatus>('/system/user/wechat/app/status', ({ world, account }) => ({
    bound: account.wechat !== undefined,
    ...(account.wechat !== undefined && wechatProfile(world)),
    phoneAndEmailEmpty: !account.phone && !account.email,
  }));
  post('/system/user/wechat/app/bind', call => {
    const { account, fields, world } = call;
    const person = call.text('code');
    // Binding the same identity again is accepted, for example to copy the profile later. A
    // different one has to wait until the current one is unbound.
    if (account.wechat !== undefined && account.wechat !== person) refuse('boundAlready');
    // Keeps each WeChat identity with at most one account.
    const holder = world.accounts.find(({ wechat }) => wechat === person);
    if (holder && holder !== account) refuse('boundElsewhere');
    account.wechat = person;
    if (fields.syncProfile) {
      const { nickname, avatarUrl: avatar } = wechatProfile(world);
      Object.assign(account, { nickname, avatar });
    }
  });
  post('/system/user/wechat/app/unbind', call => {
    // The presence of a `phone` field decides, even if it is empty; otherwise the e-mail address
    // is used.
    const [field, codeField] =
      'phone' in call.fields
        ? (['phone', 'phoneCode'] as const)
        : (['email', 'emailCode'] as const);
    const to = call.text(field);
    if (to !== call.account[field]) refuse('wrongAddress');
    checkSentCode(call, to, call.text(codeField))();
    // A nickname and avatar copied while binding stay on the account.
    call.account.wechat = undefined;
  });
};
