import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

export type MessageRecord = {
  id: string;
  title: string;
  /** HTML. */
  content: string;
  createTime: string;
  /** Empty until something has changed. */
  updateTime?: string | null;
  /** See `kinds.ts`; the server may know more types than the app. */
  messageType: number;
  /** Of the business behind the message; 0 while it waits for the user. */
  businessStatus: number;
  /** What an answer is about: an order, a vote, a roadmap. */
  businessId: string;
  /** 1: unread. */
  readStatus: number;
  /** Details by type, as JSON. */
  extraJson?: string | null;
};

/** An answer without `data` has changed nothing. */
const DONE = { expects: Boolean };

/** Messages of all types. */
export const getAllMessageList = (query: PageQuery) =>
  result(
    request.post<PageResult<MessageRecord>>('/system/message/page', {
      ...query,
      messageTypeList: [],
    }),
  );

/** `allRead`: 1 marks them all, whatever the list says. */
export const markMessageAsRead = (messageIdList: readonly string[] = [], allRead?: 1) =>
  result(
    request.post(
      '/system/message/markAsRead',
      { messageIdList, ...(allRead && { allRead }) },
      allRead && DONE,
    ),
  );

export const deleteMessage = (messageIdList: readonly string[], quiet?: Quiet) =>
  result(request.post('/system/message/delete', { messageIdList }, { ...DONE, ...quiet }));

export const getMessageDetail = (id: string, quiet?: Quiet) =>
  result(
    request.get<MessageRecord>(path`/system/message/detail/${id}`, undefined, {
      ...DONE,
      ...quiet,
    }),
  );

/** Unread messages, counted by kind. */
export const getUnreadMessageCount = () =>
  result(
    request.get<{ count: number }[]>('/system/message/getUnreadCount', undefined, {
      expects: Array.isArray,
    }),
  );
