import { topic } from '../base/topic';

/** A notice to a user. Those of some types ask for an answer about what `businessId` names. */
type Message = {
  accountId: string;
  isRead: boolean;
  title?: string;
  content?: string;
  type?: number;
  businessId?: string;
  /** What has become of that business; 0 while it waits. */
  businessStatus?: number;
};

declare module '../base/world' {
  interface World {
    messages: Message[];
  }
}

/** What the platform tells its users. */
export const messages = topic({
  create: () => ({ messages: [] }),
  /** Two unread messages for the first account. */
  seed: world => {
    const accountId = world.accounts.all[0]?.id ?? '';
    world.messages.push({ accountId, isRead: false }, { accountId, isRead: false });
  },
  routes: ({ get }) => {
    get<{ count: number }[]>('/system/message/getUnreadCount', ({ world, account }) => [
      {
        count: world.messages.filter(({ accountId, isRead }) => accountId === account.id && !isRead)
          .length,
      },
    ]);
  },
});
