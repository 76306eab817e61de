import type { Clock } from '../base/clock';
import type { Ids } from '../base/ids';

/** Message to a user. Some types ask for a response about the business with the id `businessId`. */
export type Message = {
  id: string;
  accountId: string;
  /** Message type. `KINDS` creates its content and status. */
  type: number;
  businessId: string;
  time: number;
  isRead: boolean;
  /** Replaces the title and content of the type. */
  title?: string;
  content?: string;
};

type NewMessage = Pick<Message, 'accountId'> & Partial<Omit<Message, 'id'>>;

const GENERAL_NOTICE = 5;

/** Messages of all accounts. */
export class Messages {
  private all: Message[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly ids: Ids,
  ) {}

  /** Adds a message, by default with the current time. */
  push(message: NewMessage) {
    const id = this.ids.next();
    const time = this.clock.now();
    this.all.push({
      ...{ id, time, type: GENERAL_NOTICE, businessId: '', isRead: false },
      ...message,
    });
  }

  /** Messages of an account, newest first. */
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
