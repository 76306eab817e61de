import { useState } from 'react';
import { useUserInfo } from '@/core/stores/session';
import type { ViewableRows } from '@/media/lists/FlatRows';
import { markMessageAsRead, type MessageRecord } from '../api';
import { countUnread } from '../shared/unread';

/** A message counts as read once half of it has been visible for a second. */
export const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 1000 };

/** Debounce before messages are marked as read on the server. */
const DEBOUNCE_MS = 2000;

const UNREAD = 1;

const createMarks = () => {
  const seen = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const send = async (token: string) => {
    const ids = [...seen];
    seen.clear();
    // another user may have logged in meanwhile
    if (!ids.length || useUserInfo.getState().token !== token) return;
    await markMessageAsRead(ids);
    await countUnread();
  };

  return ({ viewableItems }: ViewableRows<MessageRecord>) => {
    for (const { item } of viewableItems) if (item.readStatus === UNREAD) seen.add(item.id);
    clearTimeout(timer);
    const { token } = useUserInfo.getState();
    timer = setTimeout(() => void send(token), DEBOUNCE_MS);
  };
};

/** Marks messages as read once the user has seen them. Requests are batched, and sent even if the screen closes. */
export const useReadMarks = () => useState(createMarks)[0];
