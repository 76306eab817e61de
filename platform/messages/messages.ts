import type { Clock } from '../base/clock';
import type { Ids } from '../base/ids';

/** A notice to a user. Those of some types ask for an answer about what `businessId` names. */
export type Message = {
  id: string;
  accountId: string;
  /** See `kinds.ts`, which says what it tells and how its business stands. */
  type: number;
  businessId: string;
  time: number;
  isRead: boolean;
  /** In place of what its type says. */
  title?: string;
  content?: string;
};

type New = Pick<Message, 'accountId'> & Partial<Omit<Message, 'id'>>;

const GENERAL_NOTICE = 5;

/** What each account was told. */
export class Messages {
  private all: Message[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly ids: Ids,
  ) {}

  /** Happens now, unless it says otherwise. */
  push(message: New) {
    const id = this.ids.next();
    const time = this.clock.now();
    this.all.push({
      ...{ id, time, type: GENERAL_NOTICE, businessId: '', isRead: false },
      ...message,
    });
  }

  /** Newest first. */
  of(accountId: string) {
    return this.all
      .filter(message => message.accountId === accountId)
      .sort((one, other) => other.time - one.time || (other.id > one.id ? 1 : -1));
  }

  remove(accountId: string, ids: readonly string[]) {
    this.all = this.all.filter(
      message => message.accountId !== accountId || !ids.includes(message.id),
    );
  }
}
