import { create } from 'zustand';
import { createLatest } from '@/core/request/latest';
import { useUserInfo } from '@/core/stores/session';
import { getUnreadMessageCount } from '../api';

/** Number of unread messages, shared by all screens. */
export const useUnreadCount = create<number>(() => 0);

const latest = createLatest();

const setCount = (count: number) => useUnreadCount.setState(count, true);

/** Updates the count from the server. If that fails, the old count stays. */
export const countUnread = () =>
  latest.run(getUnreadMessageCount, ([error, counts]) => {
    if (!error) setCount(counts.reduce((sum, entry) => sum + (Number(entry?.count) || 0), 0));
  });

useUserInfo.subscribe(({ token }, before) => {
  if (token === before.token) return;
  // a response that is still in flight belongs to the previous login
  latest.drop();
  if (before.token) setCount(0);
});
