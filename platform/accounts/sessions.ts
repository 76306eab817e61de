import { randomUUID } from 'node:crypto';

export type Session = { accountId: string; token: string; refreshToken: string };

/** Who is logged in. A login that is not in here gets HTTP 401. */
export class Sessions {
  private readonly open = new Map<string, Session>();

  get all() {
    return [...this.open.values()];
  }

  add(session: Session) {
    this.open.set(session.token, session);
    return session;
  }

  start(accountId: string) {
    return this.add({ accountId, token: randomUUID(), refreshToken: randomUUID() });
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
