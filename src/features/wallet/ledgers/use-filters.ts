import { useRef, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import type { PageQuery } from '@/core/request/pages';
import type { PagedListApi } from '@/media/lists/paging/source';

export const PAGE_SIZE = 10;

/**
 * Filters of a list that change only after their first page has loaded, so that the old rows stay visible until
 * then, or if loading fails. Pass `filters` to the list as `params`, and `read` as `api`.
 */
export const useFilters = <Filters extends object, Data>(
  api: PagedListApi<Filters & PageQuery, Data>,
  first: Filters,
) => {
  const [filters, setFilters] = useState(first);
  /** Prefetched first page of the new filters, until the list requests it. */
  const prefetched = useRef<Awaited<ReturnType<typeof api>>>(undefined);

  const change = useAction(async (part: Partial<Filters>) => {
    const next = { ...filters, ...part };
    const answer = await api({ ...next, current: 1, size: PAGE_SIZE });
    if (answer[0]) return;
    // the list does not reload for unchanged filters, so the prefetched page would become stale
    if (JSON.stringify(next) === JSON.stringify(filters)) return;
    prefetched.current = answer;
    setFilters(next);
  });

  const read: typeof api = async query => {
    const known = prefetched.current;
    prefetched.current = undefined;
    return known ?? api(query);
  };
  return { filters, read, change: change.run, isChanging: change.busy };
};
