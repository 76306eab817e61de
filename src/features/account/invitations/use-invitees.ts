import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import { getInviteUserPage, type InviteeQuery, type InviteeRecord } from '../api';

type Range = Pick<InviteeQuery, 'startTime' | 'endTime'>;

type Invitees = {
  range: Range;
  list: readonly InviteeRecord[];
  /** As the server sends it. */
  total: number | string;
  /** The last page that came; 0 before the first. */
  page: number;
  isEnd: boolean;
};

const PAGE_SIZE = 30;

const NONE: Invitees = {
  range: { startTime: '', endTime: '' },
  list: [],
  total: '0',
  page: 0,
  isEnd: true,
};

/**
 * The people whom the user has invited, page by page. A new range takes the place of the old one together
 * with its first page, so that rows, total and range always belong together.
 */
export function useInvitees() {
  const latest = useLatest();
  const [held, hold] = useState(NONE);
  const [loading, setLoading] = useState(true);

  const load = (range: Range, page: number) => {
    setLoading(true);
    return latest.run(
      () => getInviteUserPage({ current: page, size: PAGE_SIZE, ...range }),
      ([error, answer]) => {
        setLoading(false);
        if (error) return;
        const { records, total } = answer;
        hold(old => ({
          range,
          list: page === 1 ? records : [...old.list, ...records],
          total,
          page,
          isEnd: records.length < PAGE_SIZE,
        }));
      },
    );
  };
  const start = useEffectEvent(() => void load(held.range, 1));
  useEffect(() => start(), []);

  return {
    ...held,
    loading,
    isFiltered: held.range.startTime !== '',
    reload: () => void load(held.range, 1),
    /** Without a range everybody is listed. */
    filter: (range?: readonly [start: Date, end: Date]) =>
      void load(
        range ? { startTime: range[0].getTime(), endTime: range[1].getTime() } : NONE.range,
        1,
      ),
    /** A page that failed is asked for again. */
    loadMore: () => {
      if (!loading && !held.isEnd) void load(held.range, held.page + 1);
    },
  };
}
