import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import type { RequestFailure } from '@/core/request/result';
import { getInviteUserPage, type InviteeQuery, type InviteeRecord } from '../api';

type Range = Pick<InviteeQuery, 'startTime' | 'endTime'>;

type Invitees = {
  range: Range;
  list: readonly InviteeRecord[];
  /** Number of all invitees, as returned by the server. */
  total: number | string;
  /** Last loaded page; 0 before the first. */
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
 * Invitees of the user, page by page. A new date range is only applied once its first page is loaded, so that
 * list, total and range always match.
 */
export function useInvitees() {
  const latest = useLatest();
  const [invitees, setInvitees] = useState(NONE);
  const [loading, setLoading] = useState(true);
  /** Set if the first page of a range failed to load. The list may still show another range. */
  const [failed, setFailed] = useState<{ error: RequestFailure; reload: () => void }>();

  const load = (range: Range, page: number) => {
    setLoading(true);
    setFailed(undefined);
    return latest.run(
      () => getInviteUserPage({ current: page, size: PAGE_SIZE, ...range }),
      ([error, data]) => {
        setLoading(false);
        if (error) {
          if (page === 1) setFailed({ error, reload: () => void load(range, 1) });
          return;
        }
        const { records, total } = data;
        setInvitees(old => ({
          range,
          list: page === 1 ? records : [...old.list, ...records],
          total,
          page,
          isEnd: records.length < PAGE_SIZE,
        }));
      },
    );
  };
  const start = useEffectEvent(() => void load(invitees.range, 1));
  useEffect(() => start(), []);

  return {
    ...invitees,
    loading,
    isFiltered: invitees.range.startTime !== '',
    request: { loading, error: failed?.error, reload: () => failed?.reload() },
    /** Without a range, all invitees are listed. */
    filter: (range?: readonly [start: Date, end: Date]) =>
      void load(
        range ? { startTime: range[0].getTime(), endTime: range[1].getTime() } : NONE.range,
        1,
      ),
    /** Loads the next page, or tries again after an error. */
    loadMore: () => {
      if (!loading && !invitees.isEnd) void load(invitees.range, invitees.page + 1);
    },
  };
}
