import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { checkTotp, checkSentCode } from '../login/proofs';
import { refuse } from '../http/refusal';
import type { Account } from '../accounts/accounts';

type Channel = { field: 'phone' | 'email'; codeField: 'code' | 'emailCode' };

const PHONE: Channel = { field: 'phone', codeField: 'code' };
const EMAIL: Channel = { field: 'email', codeField: 'emailCode' };

const payPassword = (call: Call, field: string) => {
  const password = call.text(field);
  return /^\d{6}$/.test(password) ? password : refuse('payPasswordForm');
};

/** Checks the transfer password. Accounts without one are refused. */
export const checkPayPassword = (call: Call) => {
  const { payPassword: expected } = call.account;
  if (!expected) refuse('noPayPassword');
  if (call.text('payPassword') !== expected) refuse('wrongPayPassword');
};

/** Checks a code sent to the account's phone or e-mail, and a TOTP code if enabled. */
const verifyOwner = (
  call: Call,
  account: Account,
  { field, codeField }: Channel,
  purpose: 'login' | 'pay',
) => {
  if (call.text(field) !== account[field]) refuse('wrongAddress');
  const spendCode = checkSentCode(call, account[field], call.text(codeField));
  checkTotp(call, account, purpose);
  spendCode();
};

const changePassword = (channel: Channel) => (call: Call) => {
  const { account } = call;
  if (call.text('oldPassword') !== account.password) refuse('wrongPassword');
  const password = call.password('password');
  verifyOwner(call, account, channel, 'login');
  account.password = password;
  call.world.sessions.end(account.id);
};

const resetPassword = (channel: Channel) => (call: Call) => {
  const account =
    call.world.accounts.by(channel.field, call.text(channel.field)) ?? refuse('notRegistered');
  const password = call.password('password');
  verifyOwner(call, account, channel, 'login');
  account.password = password;
  // the login that reset the password stays active
  call.world.sessions.end(account.id, call.token);
};

/** The old transfer password is empty if the user has forgotten it. */
const changePayPassword = (channel: Channel) => (call: Call) => {
  const { account } = call;
  const old = call.text('oldPassword');
  if (old && old !== account.payPassword) refuse('wrongPassword');
  const password = payPassword(call, 'password');
  verifyOwner(call, account, channel, 'pay');
  account.payPassword = password;
};

export const passwordRoutes = ({ post, put, open }: Api) => {
  put('/system/user/password/v2', changePassword(PHONE));
  put('/system/user/password/email', changePassword(EMAIL));
  open.post('/system/user/forget/password', resetPassword(PHONE));
  open.post('/system/user/forget/password/email', resetPassword(EMAIL));

  post<boolean>('/system/user/pay-password/status', ({ account }) => account.payPassword !== '');
  post('/system/user/pay-password/save', call => {
    if (call.account.payPassword) refuse('payPasswordExists');
    call.account.payPassword = payPassword(call, 'payPassword');
  });
  put('/system/user/pay/password/v2', changePayPassword(PHONE));
  put('/system/user/pay/password/email', changePayPassword(EMAIL));
};
