import { REFUSALS, type RefusalName } from './refusals';

/** Ends a request with a business code other than 200. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly zh: string,
    readonly en: string,
    /** HTTP status. */
    readonly status = 200,
  ) {
    super(en);
  }
}

/** Business code with its user message. Topics can define their own rows. */
export type RefusalRow = readonly [code: number, zh: string, en: string];

/** Ends the request with an error. `detail` is appended to the message. */
export const refuse = (reason: RefusalName | RefusalRow, detail = ''): never => {
  const [code, zh, en] = typeof reason === 'string' ? REFUSALS[reason] : reason;
  const added = detail && `: ${detail}`;
  throw new Refusal(code, zh + added, en + added);
};

/** Ends a request whose login is unknown or has expired. */
export const refuseLogin = (): never => {
  throw new Refusal(
    401,
    '登录过期，请重新登录',
    'Your login has expired, please log in again',
    401,
  );
};
