import { randomUUID } from 'node:crypto';

export type Session = { accountId: string; token: string; refreshToken: string };

/** Who is logged in. A login that is not in here gets HTTP 401. */
export class Sessions {
  private readonly open = new Map<string, Session>();

  start(accountId: string) {
    const session = { accountId, token: randomUUID(), refreshToken: randomUUID() };
    this.open.set(session.token, session);
    return session;
  }

  find(token: string) {
    return this.open.get(token);
  }

  /** Ends all logins of an account. */
  end(accountId: string) {
    for (const session of this.open.values()) {
      if (session.accountId === accountId) this.open.delete(session.token);
    }
  }
}
