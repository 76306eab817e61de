import { useRef, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import type { PageQuery } from '@/core/request/pages';
import type { PagedListApi } from '@/media/lists/paging/source';

export const PAGE_SIZE = 10;

/**
 * Filters that a list follows once their first page is there: until then, and if it does not come, the old rows
 * stay. Give the list `filters` as its `params` and `read` as its `api`.
 */
export const useFilters = <Filters extends object, Data>(
  api: PagedListApi<Filters & PageQuery, Data>,
  first: Filters,
) => {
  const [filters, setFilters] = useState(first);
  /** The first page of the new filters, until the list asks for it. */
  const ahead = useRef<Awaited<ReturnType<typeof api>>>(undefined);

  const change = useAction(async (part: Partial<Filters>) => {
    const next = { ...filters, ...part };
    const answer = await api({ ...next, current: 1, size: PAGE_SIZE });
    if (answer[0]) return;
    // the same filters once more: the list would not ask
    if (JSON.stringify(next) === JSON.stringify(filters)) return;
    ahead.current = answer;
    setFilters(next);
  });

  const read: typeof api = async query => {
    const known = ahead.current;
    ahead.current = undefined;
    return known ?? api(query);
  };
  return { filters, read, change: change.run, isChanging: change.busy };
};
