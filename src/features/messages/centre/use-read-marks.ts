import { useState } from 'react';
import { useUserInfo } from '@/core/stores/session';
import type { ViewableRows } from '@/media/lists/FlatRows';
import { markMessageAsRead, type MessageRecord } from '../api';
import { countUnread } from '../shared/unread';

/** Half of a message has to be in sight that long before it counts as read. */
export const READING = { itemVisiblePercentThreshold: 50, minimumViewTime: 1000 };

/** Marks wait until nothing new has come into sight for so long. */
const QUIET_MS = 2000;

const UNREAD = 1;

const createMarks = () => {
  const seen = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const send = async (token: string) => {
    const ids = [...seen];
    seen.clear();
    // the marks belong to the login that has seen the messages
    if (!ids.length || useUserInfo.getState().token !== token) return;
    await markMessageAsRead(ids);
    await countUnread();
  };

  return ({ viewableItems }: ViewableRows<MessageRecord>) => {
    for (const { item } of viewableItems) if (item.readStatus === UNREAD) seen.add(item.id);
    clearTimeout(timer);
    const { token } = useUserInfo.getState();
    timer = setTimeout(() => void send(token), QUIET_MS);
  };
};

/** Marks what the user has seen as read, several messages at once; also after the screen has closed. */
export const useReadMarks = () => useState(createMarks)[0];
