export type Language = 'zh' | 'en';

/** A wording in both languages. */
export type Wording = Readonly<Record<Language, string>>;

/** Answers a call with a business code other than 200. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly wording: Wording,
    readonly data: unknown = null,
    /** HTTP status. */
    readonly status = 200,
  ) {
    super(wording.en);
  }
}

export const refuse = (code: number, zh: string, en: string, data?: unknown): never => {
  throw new Refusal(code, { zh, en }, data);
};

/** The login is unknown or has ended. */
export const refuseLogin = (): never => {
  throw new Refusal(
    401,
    { zh: '登录过期，请重新登录', en: 'Your login has expired, please log in again' },
    null,
    401,
  );
};
