import { topic } from '../base/topic';

declare module '../base/world' {
  interface World {
    /** The event that users can check in to. */
    activity: { id: string; checkedIn: Set<string> };
  }
}

/** Check-in to an event. */
export const activity = topic({
  create: ({ ids }) => ({ activity: { id: ids.next(), checkedIn: new Set<string>() } }),
  routes: ({ get }) => {
    get<string>('/app/user/activityId', ({ world }) => world.activity.id);

    /** Checks the user in, or only returns the current status if `isQuery` is "true". */
    get<boolean>('/app/user/registration', ({ world: { activity }, fields, account }) => {
      if (fields.activityId !== activity.id) return false;
      if (fields.isQuery !== 'true') activity.checkedIn.add(account.id);
      return activity.checkedIn.has(account.id);
    });

    get<{ registered: boolean }>('/app/user/registration/userInfo', call => ({
      registered:
        call.fields.activityId === call.world.activity.id &&
        call.world.activity.checkedIn.has(call.account.id),
    }));
  },
});
