import type { ApiResponse } from '@/core/request/result';
import type { LoginResponse } from '@/core/api/account';
import { isPath, type Plan, type ReceivedRequest, type Traffic } from '../http/traffic';
import type { Account, Migration } from '../world/accounts';
import { amount } from '../world/amounts';
import { allFeatures, showFeature, type FeatureKey } from '../world/features';
import { createKey, oneTimeCode } from '../world/one-time-codes';
import { fillOrder, isOpen } from '../world/orders';
import type { SentCode } from '../world/sent-codes';
import { startLogin } from '../world/user-record';
import type { World } from '../world/world';

/** Where the app's analytics wrapper posts its list of events in development. */
export const ANALYTICS_PATH = '/analytics/batch';

export type AnalyticsEvent = {
  event: string;
  properties?: Record<string, unknown>;
  distinctId?: string;
};

type Send = (path: string, request: RequestInit) => Response | Promise<Response>;

/**
 * Steers a running platform. Tests call these functions; people call them with
 * `curl -d '["13800138000"]' localhost:9999/control/logIn`: the body lists the arguments.
 * An account is named by its phone, e-mail or id; the first one is meant where none is named.
 */
export const createControl = (world: World, traffic: Traffic, send: Send) => {
  const { accounts, clock, sessions } = world;

  const find = (name?: string): Account => {
    const account = name ? (accounts.byName(name) ?? accounts.byId(name)) : accounts.all[0];
    if (!account) throw new Error(`There is no account ${name}.`);
    return account;
  };

  const codeNow = ({ authenticator: { key, on } }: Account) =>
    on ? oneTimeCode(key, clock.now()) : undefined;

  return {
    /** Who can log in, and how. */
    accounts: () =>
      accounts.all
        .filter(({ isDeleted }) => !isDeleted)
        .map(account => {
          const { id, phone, email, nickname, password, payPassword } = account;
          return {
            id,
            phone,
            email,
            nickname,
            password,
            payPassword,
            oneTimeCode: codeNow(account),
          };
        }),

    /** Logs an account in beside the app, and answers as a login does. */
    logIn: (name?: string): LoginResponse => startLogin(world, find(name)),

    /** Ends all logins of an account: its next request gets HTTP 401. */
    endLogin: (name?: string) => sessions.end(find(name).id),

    /** Sends a request as another person would; the path is written as the app writes it. */
    actAs: async (
      name: string,
      method: 'GET' | 'POST' | 'PUT',
      path: string,
      body?: object,
    ): Promise<ApiResponse> => {
      const { token } = sessions.start(find(name).id);
      const headers = { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' };
      const sent = { method, headers, body: body && JSON.stringify(body) };
      return (await send(`/admin${path}`, sent)).json() as Promise<ApiResponse>;
    },

    /** The messages "sent", oldest first. */
    sentCodes: (): readonly SentCode[] => world.sentCodes.all,

    /** The newest code sent to a phone or e-mail. */
    sentCode: (to: string): string => {
      const sent = world.sentCodes.newest(to);
      if (!sent) throw new Error(`No code was sent to ${to}.`);
      return sent.code;
    },

    /** The answer to the captcha picture drawn last, or to that of a key. */
    captchaAnswer: (key?: string): string => {
      const answer = world.captchas.answer(key);
      if (answer === undefined) throw new Error('No captcha picture waits for an answer.');
      return answer;
    },

    /** What the account's authenticator app shows now. */
    oneTimeCode: (name?: string): string => {
      const account = find(name);
      if (!account.authenticator.key) throw new Error('This account has no authenticator app.');
      return oneTimeCode(account.authenticator.key, clock.now());
    },

    /** Asks for one-time codes at login and for payments, or no longer. */
    requireOneTimeCodes: (name?: string, on = true) => {
      const { authenticator } = find(name);
      const key = authenticator.key || createKey();
      Object.assign(authenticator, { key, on, login: on, pay: on } satisfies typeof authenticator);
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
      const target = world.organisations.find(({ id }) => id !== account.organisationId);
      const deadline = clock.now() + 3 * 86_400_000;
      const organisationId = target?.id ?? account.organisationId;
      account.migration = { id: world.ids.next(), organisationId, deadline, status };
    },

    /** Others take an open order, whole or in part, at its price. */
    takeOrder: (orderId: string, quantity?: number) => {
      const order = world.orders.find(({ id }) => id === orderId);
      if (!order || !isOpen(order)) throw new Error(`Order ${orderId} is not open.`);
      fillOrder(world, order, order.price, quantity === undefined ? undefined : amount(quantity));
    },

    /** Whole hours of the UTC+8 day; orders are refused outside them. */
    setTradingHours: (open: number, close: number) => {
      world.tradingHours = { open, close };
    },

    /** Shows or hides pages and features: { markets: false, 'home.game': true }. null removes the document. */
    setFeatures: (change: Partial<Record<FeatureKey, boolean>> | null) => {
      world.features = change && (world.features ?? allFeatures());
      for (const [key, visible] of Object.entries(change ?? {})) {
        if (world.features) showFeature(world.features, key as FeatureKey, visible);
      }
    },

    /** Publishes a version of the app. */
    publish: (version: string, { forced = false, notes = '' } = {}) => {
      world.release = { version, forced, notes };
    },

    /** "2026-05-01 23:30:00" (UTC+8), or milliseconds. The clock runs on from there. */
    setTime: (time: string | number) =>
      clock.set(typeof time === 'number' ? time : Date.parse(`${time.replace(' ', 'T')}+08:00`)),

    /** Plans what happens to the next request to a path. Several plans for a path come true in turn. */
    answerNext: (path: string, plan: Plan) => traffic.plan(path, plan),

    /** Lets the held answers of a path leave, and tells how many there were. */
    release: (path: string) => traffic.release(path),

    /** What was received, oldest first: all of it, or one path. */
    requests: (path?: string): ReceivedRequest[] =>
      traffic.received.filter(request => !path || isPath(path, request.path)),

    /** The analytics events received. */
    events: (): AnalyticsEvent[] =>
      traffic.received
        .filter(({ path }) => path === ANALYTICS_PATH)
        .flatMap(({ body }) => body as AnalyticsEvent[]),
  };
};

export type Control = ReturnType<typeof createControl>;
