import { createStore } from 'zustand/vanilla';
import { log } from '@/core/log';
import type { RequestFailure } from '@/core/request/result';
import { idOf, listRows, type Listed } from './rows';
import type { Answer, Source } from './source';

export type RefreshStatus = 'idle' | 'pulling' | 'ready' | 'refreshing' | 'success';

export type PagingState<Row> = {
  items: readonly Listed<Row>[];
  /** The first load runs, or one for new filters: there is nothing to show yet. */
  initialLoading: boolean;
  /** Why it brought nothing. */
  failure: RequestFailure | undefined;
  loadingMore: boolean;
  noMore: boolean;
  status: RefreshStatus;
  /** The header of a refresh stays in sight. */
  held: boolean;
  lastRefreshTime: number;
};

/** Milliseconds. A refresh that is over at once would look as if nothing had happened. */
const MIN_REFRESH_MS = 1000;
const SUCCESS_SHOWN_MS = 800;

/**
 * The rows of one list and how they come, page by page. Nothing here renders. Each call brings the list's
 * source as it is then.
 */
export const createPaging = <Row extends object>() => {
  const store = createStore<PagingState<Row>>(() => ({
    items: [],
    initialLoading: true,
    failure: undefined,
    loadingMore: false,
    noMore: false,
    status: 'idle',
    held: false,
    lastRefreshTime: Date.now(),
  }));
  const { getState, setState } = store;

  let lastParams: string | undefined;
  let pages = 0;
  /** Rows that were removed since the last page came: as many have moved up on the server. */
  let removed = 0;
  /** The last page asked for brought nothing: the end of the list must be reached once more. */
  let stalled = false;

  /** Questions are numbered. Answers to those before `valid` are dropped: other rows stand there now. */
  let asked = 0;
  let valid = 0;

  let endWait = () => {};
  let successTimer: ReturnType<typeof setTimeout> | undefined;

  const wait = (time: number) =>
    new Promise<void>(resolve => {
      const timer = setTimeout(resolve, time);
      endWait = () => {
        clearTimeout(timer);
        resolve();
      };
    });

  const read = async (source: Source<Row>, page: number, what: string): Promise<Answer<Row>> => {
    try {
      return await source.ask(page);
    } catch (reason) {
      log(`${what} failed`, reason);
      return { failure: (reason ?? {}) as RequestFailure };
    }
  };

  const firstPage = ({ keyName, paged, pageSize }: Source<Row>, rows: Row[]) => {
    pages = 1;
    removed = 0;
    return {
      items: listRows(rows, getState().items, keyName),
      initialLoading: false,
      failure: undefined,
      loadingMore: false,
      noMore: !paged || rows.length < pageSize,
    };
  };

  const rowsNow = () => getState().items.map(({ row }) => row);

  const put = ({ keyName }: Source<Row>, rows: readonly Row[]) => {
    removed += Math.max(0, getState().items.length - rows.length);
    setState(({ items }) => ({ items: listRows(rows, items, keyName) }));
  };

  /** What a screen does with the rows does not end the list. */
  const tell = (listener: ((rows: Row[]) => void) | undefined, rows: Row[]) => {
    try {
      listener?.(rows);
    } catch (reason) {
      log('A listener of a list failed', reason);
    }
  };

  const newRows = ({ keyName, distinct }: Source<Row>, rows: Row[], overlaps: boolean) => {
    if (!distinct && !overlaps) return rows;
    const known = new Set(rowsNow().map(row => idOf(row, keyName)));
    return rows.filter(row => idOf(row, keyName) === undefined || !known.has(idOf(row, keyName)));
  };

  /** Whatever was asked before is out of date. */
  const close = () => {
    valid = asked + 1;
    clearTimeout(successTimer);
    endWait();
  };

  return {
    store,
    close,

    /** The first load, a second try of it, or the load for new filters. */
    async load(source: Source<Row>) {
      const isReload = lastParams !== undefined && lastParams !== source.filters;
      lastParams = source.filters;
      close();
      const mine = ++asked;
      setState({ initialLoading: true, failure: undefined, status: 'idle', held: false });
      const answer = await read(source, 1, isReload ? 'params change reload' : 'first load');
      if (mine < valid) return;
      const rows = answer.failure ? [] : answer.rows;
      setState({ ...firstPage(source, rows), failure: answer.failure });
      if (!isReload) tell(source.onFirstPage, rows);
    },

    async refresh(source: Source<Row>) {
      if (getState().status === 'refreshing') return;
      clearTimeout(successTimer);
      setState({ status: 'refreshing', held: true });
      source.onRefresh?.();
      const mine = ++asked;
      const [answer] = await Promise.all([read(source, 1, 'refresh'), wait(MIN_REFRESH_MS)]);
      if (mine < valid) return;
      if (answer.failure) {
        setState({ status: 'idle', held: false });
        return;
      }
      valid = mine;
      const lastRefreshTime = Date.now();
      setState({ ...firstPage(source, answer.rows), status: 'success', lastRefreshTime });
      tell(source.onFirstPage, answer.rows);
      successTimer = setTimeout(() => setState({ held: false }), SUCCESS_SHOWN_MS);
    },

    /** The end of the list is near. */
    async loadMore(source: Source<Row>) {
      const { initialLoading, loadingMore, noMore, status } = getState();
      if (initialLoading || loadingMore || noMore) return;
      if (status === 'refreshing') {
        // should the refresh fail, the end must be told once more
        stalled = true;
        return;
      }
      // the first row that is missing stands on an earlier page when rows were removed
      const { pageSize } = source;
      const page = Math.floor(Math.max(0, pages * pageSize - removed) / pageSize) + 1;
      const mine = ++asked;
      setState({ loadingMore: true });
      const answer = await read(source, page, 'load more');
      if (mine < valid) return;
      if (answer.failure) {
        stalled = true;
        setState({ loadingMore: false });
        return;
      }
      const { rows } = answer;
      const fresh = newRows(source, rows, page <= pages);
      stalled = fresh.length === 0;
      pages = page;
      removed = 0;
      if (fresh.length > 0) put(source, [...rowsNow(), ...fresh]);
      setState({ loadingMore: false, noMore: rows.length < source.pageSize });
      if (rows.length > 0) tell(source.onNextPage, rows);
    },

    /** The list was touched: if its end is still in sight, it counts as reached once more. */
    touch() {
      if (!stalled) return;
      stalled = false;
      setState({ items: [...getState().items] });
    },

    /** A finger pulls the list past the point from which letting go refreshes it, or back. */
    pull(beyond: boolean) {
      const { status } = getState();
      if (status === 'refreshing' || status === 'success') return;
      setState({ status: beyond ? 'ready' : 'pulling' });
    },

    /** The header is out of sight, or on its way there. */
    rest() {
      const { status } = getState();
      if (status !== 'refreshing' && status !== 'idle') setState({ status: 'idle' });
    },

    removeItem(source: Source<Row>, isGone: (row: Row) => boolean) {
      put(
        source,
        rowsNow().filter(row => !isGone(row)),
      );
    },

    /** Takes the place of the rows with the same id; without any, nothing changes. */
    updateItem(source: Source<Row>, row: Row) {
      const id = idOf(row, source.keyName);
      if (id === undefined) return;
      put(
        source,
        rowsNow().map(old => (idOf(old, source.keyName) === id ? row : old)),
      );
    },

    setData(source: Source<Row>, rows: Row[] | ((rows: Row[]) => Row[])) {
      put(source, typeof rows === 'function' ? rows(rowsNow()) : rows);
    },
  };
};
