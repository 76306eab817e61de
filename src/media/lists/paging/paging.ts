import { createStore } from 'zustand/vanilla';
import { log } from '@/core/log';
import type { RequestFailure } from '@/core/request/result';
import { idOf, listRows, type Listed } from './rows';
import type { Page, PageResponse, Source } from './source';

export type RefreshStatus = 'idle' | 'pulling' | 'ready' | 'refreshing' | 'success';

export type PagingState<Row> = {
  items: readonly Listed<Row>[];
  /** Set during the first load and after a change of the filters, when there are no rows to show. */
  initialLoading: boolean;
  /** Error of the first page, also after a failed refresh, which keeps the old rows. */
  failure: RequestFailure | undefined;
  loadingMore: boolean;
  noMore: boolean;
  status: RefreshStatus;
  /** Keeps the refresh header open. */
  headerOpen: boolean;
  lastRefreshTime: number;
};

/** Shortest duration of a refresh, so that users can see it happen. */
const MIN_REFRESH_MS = 1000;
const SUCCESS_SHOWN_MS = 800;

/**
 * Loads the rows of a list page by page and keeps them in a store, independent of React. Each call takes the
 * current source of the list.
 */
export const createPaging = <Row extends object>() => {
  const store = createStore<PagingState<Row>>(() => ({
    items: [],
    initialLoading: true,
    failure: undefined,
    loadingMore: false,
    noMore: false,
    status: 'idle',
    headerOpen: false,
    lastRefreshTime: Date.now(),
  }));
  const { getState, setState } = store;

  let lastParams: string | undefined;
  /** Number of the last loaded page. */
  let pages = 0;
  /** Total number of rows removed by the app. */
  let removals = 0;
  /**
   * Number of leading rows on the server that are certainly loaded. Each removal reduces it by one, since the
   * server's later rows may have moved up.
   */
  let known = 0;
  /** Ids of the rows removed by the app, with the number of the last request at that time. */
  const removed = new Map<unknown, number>();
  /** Rows replaced by the app, with the number of the last request at that time. */
  const updated = new Map<unknown, { row: Row; last: number }>();
  /** Set if the last page failed or added nothing, so that reaching the end again must retry. */
  let stalled = false;

  /** Requests are numbered. Responses to those before `firstValid` are stale and dropped. */
  let lastRequest = 0;
  let firstValid = 0;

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

  const fetchPage = async (
    source: Source<Row>,
    page: number,
    purpose: string,
  ): Promise<PageResponse<Row>> => {
    try {
      return await source.fetchPage(page);
    } catch (reason) {
      log(`${purpose} failed`, reason);
      return { failure: (reason ?? {}) as RequestFailure };
    }
  };

  /**
   * State after loading the first page. Rows removed or replaced since its request was sent stay removed or
   * replaced.
   */
  const firstPage = (
    source: Source<Row>,
    { rows, size = rows.length, isLast = false }: Page<Row>,
    request: number,
  ) => {
    const { keyName, paged, pageSize } = source;
    removed.forEach((last, id) => last < request && removed.delete(id));
    updated.forEach(({ last }, id) => last < request && updated.delete(id));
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

  /** Replaces the rows with those of a screen, and keeps track of the removed ones. */
  const change = (source: Source<Row>, rows: readonly Row[]) => {
    const before = rowsNow();
    const left = new Set(rows.map(row => idOf(row, source.keyName)));
    const removedCount = Math.max(0, before.length - rows.length);
    removals += removedCount;
    known = Math.max(0, known - removedCount);
    for (const id of before.map(row => idOf(row, source.keyName))) {
      if (id !== undefined && !left.has(id)) removed.set(id, lastRequest);
    }
    left.forEach(id => removed.delete(id));
    put(source, rows);
  };

  /** Calls a callback of the screen. If it throws, the list keeps working. */
  const notify = (listener: ((rows: Row[]) => void) | undefined, rows: Row[]) => {
    try {
      listener?.(rows);
    } catch (reason) {
      log('Callback of a list failed', reason);
    }
  };

  /** Filters out the rows of a page that are already in the list. After a removal, pages are loaded again. */
  const newRows = ({ keyName, distinct, pageSize }: Source<Row>, rows: Row[], page: number) => {
    const isRepeated = page <= pages;
    const shown = new Set(distinct || isRepeated ? rowsNow().map(row => idOf(row, keyName)) : []);
    return rows.filter((row, place) => {
      const id = idOf(row, keyName);
      // rows without an id can only be compared by their position
      if (id === undefined) return !isRepeated || (page - 1) * pageSize + place >= known;
      return !shown.has(id) && !removed.has(id);
    });
  };

  /** Makes all requests in flight stale. */
  const close = () => {
    firstValid = lastRequest + 1;
    clearTimeout(successTimer);
    endWait();
  };

  return {
    store,
    close,

    /** Loads the first page: on mount, for a retry, or for new filters. */
    async load(source: Source<Row>) {
      const isReload = lastParams !== undefined && lastParams !== source.filters;
      lastParams = source.filters;
      close();
      const request = ++lastRequest;
      setState({ initialLoading: true, failure: undefined, status: 'idle', headerOpen: false });
      const response = await fetchPage(source, 1, isReload ? 'params change reload' : 'first load');
      if (request < firstValid) return;
      const page = response.failure ? { rows: [] } : response;
      setState({ ...firstPage(source, page, request), failure: response.failure });
      if (!isReload) notify(source.onFirstPage, page.rows);
    },

    async refresh(source: Source<Row>) {
      if (getState().status === 'refreshing') return;
      clearTimeout(successTimer);
      setState({ status: 'refreshing', headerOpen: true });
      source.onRefresh?.();
      const request = ++lastRequest;
      const [response] = await Promise.all([fetchPage(source, 1, 'refresh'), wait(MIN_REFRESH_MS)]);
      if (request < firstValid) return;
      if (response.failure) {
        setState({ status: 'idle', headerOpen: false, failure: response.failure });
        return;
      }
      firstValid = request;
      const lastRefreshTime = Date.now();
      setState({ ...firstPage(source, response, request), status: 'success', lastRefreshTime });
      notify(source.onFirstPage, response.rows);
      successTimer = setTimeout(() => setState({ headerOpen: false }), SUCCESS_SHOWN_MS);
    },

    /** Loads the next page. Called when the user has scrolled close to the end. */
    async loadMore(source: Source<Row>) {
      const { initialLoading, loadingMore, noMore, status } = getState();
      if (initialLoading || loadingMore || noMore) return;
      if (status === 'refreshing') {
        // if the refresh fails, the next page is loaded on the next touch
        stalled = true;
        return;
      }
      const request = ++lastRequest;
      setState({ loadingMore: true });
      for (;;) {
        const removalsBefore = removals;
        const page = Math.floor(known / source.pageSize) + 1;
        const response = await fetchPage(source, page, 'load more');
        if (request < firstValid) return;
        if (response.failure) {
          stalled = true;
          setState({ loadingMore: false });
          return;
        }
        const { rows, size = rows.length } = response;
        const added = newRows(source, rows, page);
        const isRepeated = page <= pages;
        pages = Math.max(pages, page);
        // after a removal during the request, the page may or may not have been shifted by it
        const isSure = removals === removalsBefore;
        if (isSure) known = (page - 1) * source.pageSize + size;
        if (added.length > 0) put(source, [...rowsNow(), ...added]);
        const isLast = response.isLast || size < source.pageSize;
        if (isLast ? !isSure : isRepeated && added.length === 0) continue;
        stalled = added.length === 0;
        setState({ loadingMore: false, noMore: isLast });
        if (rows.length > 0) notify(source.onNextPage, rows);
        return;
      }
    },

    /** After a failed page, re-renders the list on touch, so that it reports its end again. */
    touch() {
      if (!stalled) return;
      stalled = false;
      setState({ items: [...getState().items] });
    },

    /** Called when a pull crosses the distance for a refresh, in either direction. */
    pull(beyond: boolean) {
      const { status } = getState();
      if (status === 'refreshing' || status === 'success') return;
      setState({ status: beyond ? 'ready' : 'pulling' });
    },

    /** Called when the refresh header has closed. */
    headerClosed() {
      const { status } = getState();
      if (status !== 'refreshing' && status !== 'idle') setState({ status: 'idle' });
    },

    removeItem(source: Source<Row>, isGone: (row: Row) => boolean) {
      change(
        source,
        rowsNow().filter(row => !isGone(row)),
      );
    },

    /** Replaces the rows with the same id, if there are any. */
    updateItem(source: Source<Row>, row: Row) {
      const id = idOf(row, source.keyName);
      if (id === undefined) return;
      updated.set(id, { row, last: lastRequest });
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
