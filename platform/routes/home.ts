/*
 * Serves the current activity, its check-ins and the unread message count.
 */
import type { Api } from '../http/api';

export const homeRoutes = ({ get }: Api) => {
  get<string>('/app/user/activityId', ({ world }) => world.activity.id);

  /** Asks whether the user has checked in, or checks them in. */
  get<boolean>('/app/user/registration', ({ world: { activity }, fields, account }) => {
    // Another activity id gives false and records nothing. Without `isQuery` set to the text
    // 'true', the request checks the user in; repeating it changes nothing.
    if (fields.activityId !== activity.id) return false;
    if (fields.isQuery !== 'true') activity.checkedIn.add(account.id);
    return activity.checkedIn.has(account.id);
  });

  get<{ count: number }[]>('/system/message/getUnreadCount', ({ world, account }) => [
    {
      count: world.messages.filter(({ accountId, isRead }) => accountId === account.id && !isRead)
        .length,
    },
  ]);
};
