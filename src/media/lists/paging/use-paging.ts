import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { createPaging, type PagingState } from './paging';
import type { Source } from './source';

/** What a screen does with the rows of its list, beside showing them. */
export type RowsHandle<Row> = {
  removeItem: (isGone: (row: Row) => boolean) => void;
  /** Takes the place of the row with the same id. */
  updateItem: (row: Row) => void;
  /** Loads the first page again; done when its rows are there, or it has failed. */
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
  rest: () => void;
};

/** The rows of a list, loaded when it opens and whenever the filters change. */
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
    rest: paging.rest,
  };
}
