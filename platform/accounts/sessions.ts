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

  /** Whether somebody is logged in to an account. */
  isOpen(accountId: string) {
    return this.all.some(session => session.accountId === accountId);
  }

  find(token: string) {
    return this.open.get(token);
  }

  /** Ends the logins of an account: all, or all but one. */
  end(accountId: string, kept?: string) {
    for (const { token, ...session } of this.open.values()) {
      if (session.accountId === accountId && token !== kept) this.open.delete(token);
    }
  }
}
