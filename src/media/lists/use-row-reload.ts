import { useRef } from 'react';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { ApiResult } from '@/core/request/result';
import type { PullRefreshListHandle } from './PullRefreshList';

type Api<Row> = (query: PageQuery & { id: string }) => Promise<ApiResult<PageResult<Row>>>;

/** Reloads a single row of a list after it may have changed. Pass `list` to the list as `ref`. */
export const useRowReload = <Row extends object>(api: Api<Row>) => {
  const list = useRef<PullRefreshListHandle<Row>>(null);
  const reload = async (id: string) => {
    const [error, page] = await api({ current: 1, size: 10, id });
    const row = page?.records?.[0];
    if (row) list.current?.updateItem(row);
    if (!error) return;
    // shows the new row, or at the top of the list that the old one may be outdated
    list.current?.scrollToOffset({ offset: 0 });
    await list.current?.refresh();
  };
  return { list, reload };
};
