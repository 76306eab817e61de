import { randomUUID } from 'node:crypto';

export type Session = { accountId: string; token: string; refreshToken: string };

/** Active logins. Requests with any other token get HTTP 401. */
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

  /** Whether the account is logged in anywhere. */
  isOpen(accountId: string) {
    return this.all.some(session => session.accountId === accountId);
  }

  find(token: string) {
    return this.open.get(token);
  }

  /** Ends all logins of an account, except the one with the token `kept`. */
  end(accountId: string, kept?: string) {
    for (const { token, ...session } of this.open.values()) {
      if (session.accountId === accountId && token !== kept) this.open.delete(token);
    }
  }
}
