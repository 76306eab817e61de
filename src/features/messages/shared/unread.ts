import { create } from 'zustand';
import { createLatest } from '@/core/request/latest';
import { useUserInfo } from '@/core/stores/session';
import { getUnreadMessageCount } from '../api';

/** Wherever the number of unread messages stands, it is this one. */
export const useUnreadCount = create<number>(() => 0);

const latest = createLatest();

const show = (count: number) => useUnreadCount.setState(count, true);

/** Asks the server; without an answer the number stays. */
export const countUnread = () =>
  latest.run(getUnreadMessageCount, ([error, counts]) => {
    if (!error) show(counts.reduce((sum, entry) => sum + (Number(entry?.count) || 0), 0));
  });

useUserInfo.subscribe(({ token }, before) => {
  if (token === before.token) return;
  // what was asked for the login before says nothing about this one
  latest.drop();
  if (before.token) show(0);
});
