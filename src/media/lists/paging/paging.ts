import { createStore } from 'zustand/vanilla';
import { log } from '@/core/log';
import type { RequestFailure } from '@/core/request/result';
import { idOf, listRows, type Listed } from './rows';
import type { Answer, Page, Source } from './source';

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
  /** The last page that was read. */
  let pages = 0;
  /** So many rows were removed here. */
  let removals = 0;
  /** So many of the server's first rows are known for sure. Each removal may have moved the others up by one. */
  let known = 0;
  /** Ids of the rows that were removed here, with the last question asked by then. */
  const removed = new Map<unknown, number>();
  /** Likewise the rows that took the place of others. */
  const updated = new Map<unknown, { row: Row; last: number }>();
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

  /** `question` is the one that brought the rows: what was removed since is not to come back with them. */
  const firstPage = (
    source: Source<Row>,
    { rows, size = rows.length, isLast = false }: Page<Row>,
    question: number,
  ) => {
    const { keyName, paged, pageSize } = source;
    removed.forEach((last, id) => last < question && removed.delete(id));
    updated.forEach(({ last }, id) => last < question && updated.delete(id));
    const left = rows
      .filter(row => !removed.has(idOf(row, keyName)))
      .map(row => updated.get(idOf(row, keyName))?.row ?? row);
    pages = 1;
    known = size - (rows.length - left.length);
    return {
      items: listRows(left, getState().items, keyName),
      initialLoading: false,
      failure: undefined,
      loadingMore: false,
      noMore: !paged || isLast || size < pageSize,
    };
  };

  const rowsNow = () => getState().items.map(({ row }) => row);

  const put = ({ keyName }: Source<Row>, rows: readonly Row[]) => {
    setState(({ items }) => ({ items: listRows(rows, items, keyName) }));
  };

  /** What a screen makes of the rows. */
  const change = (source: Source<Row>, rows: readonly Row[]) => {
    const before = rowsNow();
    const left = new Set(rows.map(row => idOf(row, source.keyName)));
    const gone = Math.max(0, before.length - rows.length);
    removals += gone;
    known = Math.max(0, known - gone);
    for (const id of before.map(row => idOf(row, source.keyName))) {
      if (id !== undefined && !left.has(id)) removed.set(id, asked);
    }
    left.forEach(id => removed.delete(id));
    put(source, rows);
  };

  /** What a screen does with the rows does not end the list. */
  const tell = (listener: ((rows: Row[]) => void) | undefined, rows: Row[]) => {
    try {
      listener?.(rows);
    } catch (reason) {
      log('A listener of a list failed', reason);
    }
  };

  /** The rows of a page that are to be added. One that was read before is asked for again after a removal. */
  const newRows = ({ keyName, distinct, pageSize }: Source<Row>, rows: Row[], page: number) => {
    const isRead = page <= pages;
    const shown = new Set(distinct || isRead ? rowsNow().map(row => idOf(row, keyName)) : []);
    return rows.filter((row, place) => {
      const id = idOf(row, keyName);
      // without an id only its place tells whether a row is there
      if (id === undefined) return !isRead || (page - 1) * pageSize + place >= known;
      return !shown.has(id) && !removed.has(id);
    });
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
      const page = answer.failure ? { rows: [] } : answer;
      setState({ ...firstPage(source, page, mine), failure: answer.failure });
      if (!isReload) tell(source.onFirstPage, page.rows);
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
      setState({ ...firstPage(source, answer, mine), status: 'success', lastRefreshTime });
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
      const mine = ++asked;
      setState({ loadingMore: true });
      for (;;) {
        const removalsBefore = removals;
        const page = Math.floor(known / source.pageSize) + 1;
        const answer = await read(source, page, 'load more');
        if (mine < valid) return;
        if (answer.failure) {
          stalled = true;
          setState({ loadingMore: false });
          return;
        }
        const { rows, size = rows.length } = answer;
        const fresh = newRows(source, rows, page);
        const isRead = page <= pages;
        pages = Math.max(pages, page);
        // with a removal meanwhile, the server may have counted with that row or without it
        const isSure = removals === removalsBefore;
        if (isSure) known = (page - 1) * source.pageSize + size;
        if (fresh.length > 0) put(source, [...rowsNow(), ...fresh]);
        const isLast = answer.isLast || size < source.pageSize;
        if (isLast ? !isSure : isRead && fresh.length === 0) continue;
        stalled = fresh.length === 0;
        setState({ loadingMore: false, noMore: isLast });
        if (rows.length > 0) tell(source.onNextPage, rows);
        return;
      }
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
      change(
        source,
        rowsNow().filter(row => !isGone(row)),
      );
    },

    /** Takes the place of the rows with the same id; without any, nothing changes. */
    updateItem(source: Source<Row>, row: Row) {
      const id = idOf(row, source.keyName);
      if (id === undefined) return;
      updated.set(id, { row, last: asked });
      put(
        source,
        rowsNow().map(old => (idOf(old, source.keyName) === id ? row : old)),
      );
    },

    setData(source: Source<Row>, rows: Row[] | ((rows: Row[]) => Row[])) {
      change(source, typeof rows === 'function' ? rows(rowsNow()) : rows);
    },
  };
};
