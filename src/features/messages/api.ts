import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** Unread messages, counted by kind. */
export const getUnreadMessageCount = () =>
  result(
    request.get<{ count: number }[]>('/system/message/getUnreadCount', undefined, {
      expects: Array.isArray,
    }),
  );
