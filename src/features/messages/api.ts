import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** Business status of messages that wait for the user. */
export const PENDING = 0;
/** Business status of accepted or completed messages. Higher numbers differ by message type. */
export const DONE = 1;

export type MessageRecord = {
  id: string;
  title: string;
  /** HTML. */
  content: string;
  createTime: string;
  /** Empty if the message was never updated. */
  updateTime?: string | null;
  /** See `kinds.ts`; the server may know more types than the app. */
  messageType: number;
  /** Status of the order, vote or roadmap that the message is about, such as `PENDING`. */
  businessStatus: number;
  /** Id of that order, vote or roadmap. */
  businessId: string;
  /** 1: unread. */
  readStatus: number;
  /** JSON, whose content depends on the message type. Read it with `detailsOf`. */
  extraJson?: string | null;
};

/** A response without `data` is a failure: nothing was changed or found. */
const NEEDS_DATA = { expects: Boolean };

/** Messages of all types. */
export const getAllMessageList = (query: PageQuery) =>
  result(
    request.post<PageResult<MessageRecord>>('/system/message/page', {
      ...query,
      messageTypeList: [],
    }),
  );

/** If `allRead` is 1, marks all messages and ignores the list. */
export const markMessageAsRead = (messageIdList: readonly string[] = [], allRead?: 1) =>
  result(
    request.post(
      '/system/message/markAsRead',
      { messageIdList, ...(allRead && { allRead }) },
      allRead && NEEDS_DATA,
    ),
  );

export const deleteMessage = (messageIdList: readonly string[], quiet?: Quiet) =>
  result(request.post('/system/message/delete', { messageIdList }, { ...NEEDS_DATA, ...quiet }));

export const getMessageDetail = (id: string, quiet?: Quiet) =>
  result(
    request.get<MessageRecord>(path`/system/message/detail/${id}`, undefined, {
      ...NEEDS_DATA,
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
