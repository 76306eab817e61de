import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { createPaging, type PagingState } from './paging';
import type { Source } from './source';

/** Functions to change or reload the rows of a list, exposed through its `ref`. */
export type RowsHandle<Row> = {
  removeItem: (isGone: (row: Row) => boolean) => void;
  /** Replaces the row with the same id. */
  updateItem: (row: Row) => void;
  /** Reloads the first page. Resolves once it has loaded or failed. */
  refresh: () => Promise<void>;
  setData: (rows: Row[] | ((rows: Row[]) => Row[])) => void;
};

export type Paging<Row> = PagingState<Row> & {
  handle: RowsHandle<Row>;
  reload: () => void;
  refresh: () => void;
  loadMore: () => void;
  touch: () => void;
  pull: (beyond: boolean) => void;
  headerClosed: () => void;
};

/** State of a paged list, which loads on mount and whenever the filters change. */
export function usePaging<Row extends object>(source: Source<Row>): Paging<Row> {
  const [paging] = useState(createPaging<Row>);
  const state = useStore(paging.store);
  const load = useEffectEvent(() => void paging.load(source));

  useEffect(() => {
    load();
    return paging.close;
  }, [paging, source.filters]);

  const handle: RowsHandle<Row> = {
    removeItem: isGone => paging.removeItem(source, isGone),
    updateItem: row => paging.updateItem(source, row),
    refresh: () => paging.refresh(source),
    setData: rows => paging.setData(source, rows),
  };
  return {
    ...state,
    handle,
    reload: () => {
      source.onRefresh?.();
      void paging.load(source);
    },
    refresh: () => void paging.refresh(source),
    loadMore: () => void paging.loadMore(source),
    touch: paging.touch,
    pull: paging.pull,
    headerClosed: paging.headerClosed,
  };
}
