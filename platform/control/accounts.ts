import type { LoginResponse } from '@/features/login/api';
import type { Account, Migration } from '../world/accounts';
import { createKey, oneTimeCode } from '../world/one-time-codes';
import type { SentCode } from '../world/sent-codes';
import type { Session } from '../world/sessions';
import { startLogin } from '../world/user-record';
import type { World } from '../world/world';

export const findAccount = ({ accounts }: World, name?: string): Account => {
  const account = name ? (accounts.byName(name) ?? accounts.byId(name)) : accounts.all[0];
  if (!account) throw new Error(`There is no account ${name}.`);
  return account;
};

const DAY = 86_400_000;

export const accountControls = (world: World) => {
  const { accounts, captchas, clock, ids, organisations, sentCodes, sessions } = world;
  const find = (name?: string) => findAccount(world, name);
  const codeNow = ({ authenticator: { key } }: Account) =>
    key ? oneTimeCode(key, clock.now()) : '';

  return {
    /** Who can log in, and how. */
    accounts: () =>
      accounts.all
        .filter(({ isDeleted }) => !isDeleted)
        .map(account => ({ ...account, oneTimeCode: codeNow(account) })),

    /** Logs an account in beside the app, and answers as a login does. */
    logIn: (name?: string): LoginResponse => startLogin(world, find(name)),

    /** Who is logged in: for `restoreLogins` of the platform that takes this one's place. */
    logins: (): readonly Session[] => sessions.all,

    restoreLogins: (logins: readonly Session[]) =>
      logins
        .filter(({ accountId }) => accounts.byId(accountId))
        .forEach(login => sessions.add(login)),

    /** Ends all logins of an account: its next request gets HTTP 401. */
    endLogin: (name?: string) => sessions.end(find(name).id),

    /** The messages "sent", oldest first. */
    sentCodes: (): readonly SentCode[] => sentCodes.all,

    /** The newest code sent to a phone or e-mail. */
    sentCode: (to: string): string => {
      const sent = sentCodes.newest(to);
      if (!sent) throw new Error(`No code was sent to ${to}.`);
      return sent.code;
    },

    /** The answer to the captcha picture drawn last, or to that of a key. */
    captchaAnswer: (key?: string): string => {
      const answer = captchas.answer(key);
      if (answer === undefined) throw new Error('No captcha picture waits for an answer.');
      return answer;
    },

    /** What the account's authenticator app shows now. */
    oneTimeCode: (name?: string): string => codeNow(find(name)),

    /** Asks for one-time codes at login and for payments, or no longer. */
    requireOneTimeCodes: (name?: string, on = true) => {
      const account = find(name);
      const key = account.authenticator.key || createKey();
      account.authenticator = { key, on, login: on, pay: on };
    },

    /** The reviewer allows or refuses what an account has handed in: its name, picture and identity. */
    review: (name?: string, allow = true) => {
      const account = find(name);
      if (allow) Object.assign(account, account.inReview);
      account.inReview = {};
      if (account.isCertified === 2) account.isCertified = allow ? 1 : 0;
    },

    /** Asks an account to move to another organisation; status 5 says that something stands in the way. */
    offerMigration: (name?: string, status: Migration['status'] = 1) => {
      const account = find(name);
      const target = organisations.find(({ id }) => id !== account.organisationId);
      account.migration = {
        id: ids.next(),
        organisationId: target?.id ?? account.organisationId,
        deadline: clock.now() + 3 * DAY,
        status,
      };
    },
  };
};
