import { REFUSALS, type RefusalName } from './refusals';

/** Ends a call with a business code other than 200. */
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

/** A business code with what the user is told; topics have some of their own. */
export type RefusalRow = readonly [code: number, zh: string, en: string];

/** `detail` is added to the wording. */
export const refuse = (reason: RefusalName | RefusalRow, detail = ''): never => {
  const [code, zh, en] = typeof reason === 'string' ? REFUSALS[reason] : reason;
  const added = detail && `: ${detail}`;
  throw new Refusal(code, zh + added, en + added);
};

/** The login is unknown or has ended. */
export const refuseLogin = (): never => {
  throw new Refusal(
    401,
    '登录过期，请重新登录',
    'Your login has expired, please log in again',
    401,
  );
};
