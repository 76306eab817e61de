import { useRef, useState } from 'react';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import type { PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import type { RequestOutcome } from '@/ui/RequestView';

type Api<Row> = (query: PageQuery & { id: string }) => Promise<ApiResult<PageResult<Row>>>;

/**
 * Reloads a single row of a list after it may have changed. Pass `list` to the list as `ref`, and `failed` to a
 * `ReloadLine` above it, so that nobody takes the old row for the current one.
 */
export const useRowReload = <Row extends object>(api: Api<Row>) => {
  const list = useRef<PullRefreshListHandle<Row>>(null);
  const [failed, setFailed] = useState<readonly RequestOutcome[]>([]);
  const reload = async (id: string) => {
    const [error, page] = await api({ current: 1, size: 10, id });
    setFailed(error ? [{ error, reload: () => reload(id) }] : []);
    const row = page?.records?.[0];
    if (row) list.current?.updateItem(row);
  };
  return { list, failed, reload };
};
