import { createPaging } from './paging';
import type { PageResponse, Source } from './source';

jest.mock('@/core/log', () => ({ log: jest.fn() }));

type Row = { id: string };

/** One row per letter, with the letter as its id. */
const rows = (ids: string) => [...ids].map(id => ({ id }));

/** List whose requests stay pending until a step of the test settles them. */
const open = (rules?: Partial<Source<Row>>) => {
  const paging = createPaging<Row>();
  const requests: {
    page: number;
    resolve: (response: PageResponse<Row>) => void;
    reject: () => void;
  }[] = [];
  const notified: string[] = [];
  const notify = (loaded: Row[]) => notified.push(loaded.map(({ id }) => id).join(''));
  const source: Source<Row> = {
    filters: '',
    paged: true,
    pageSize: 3,
    keyName: 'id',
    distinct: true,
    onFirstPage: notify,
    onNextPage: notify,
    ...rules,
    fetchPage: page => new Promise((resolve, reject) => requests.push({ page, resolve, reject })),
  };
  return { paging, requests, notified, source };
};

type List = ReturnType<typeof open>;

/** State as text: a letter per row, "+" while the next page loads, "." at the end of the list. */
const describeState = ({ paging }: List) => {
  const state = paging.store.getState();
  const letters = state.items.map(({ row }) => row.id).join('');
  const suffix = (state.loadingMore ? '+' : '') + (state.noMore ? '.' : '');
  const words = [
    state.initialLoading ? 'loading' : letters + suffix,
    state.failure && 'failed',
    state.status !== 'idle' && state.status,
    state.headerOpen && 'header',
  ];
  return words.filter(Boolean).join(' ');
};

/**
 * Runs a step: "2 returns abc" resolves the second request with three rows, "2 fails" with an error, and
 * "2 throws" rejects it. A number advances the time by that many milliseconds.
 */
const run = async (list: List, step: string | number) => {
  const { paging, requests, source } = list;
  const [, number = '', name = '', letters = ''] = /^(\d*) ?(\w+) ?(\w*)$/.exec(`${step}`) ?? [];
  const request = requests[Number(number) - 1];
  const actions: Record<string, () => unknown> = {
    returns: () => request?.resolve({ rows: rows(letters) }),
    fails: () => request?.resolve({ failure: { msg: 'busy' } }),
    throws: () => request?.reject(),
    load: () => void paging.load(source),
    filter: () => void paging.load({ ...source, filters: letters }),
    refresh: () => void paging.refresh(source),
    end: () => void paging.loadMore(source),
    touch: () => paging.touch(),
    remove: () => paging.removeItem(source, ({ id }) => id === letters),
    close: () => paging.close(),
    headerClosed: () => paging.headerClosed(),
  };
  if (typeof step === 'string') actions[name]?.();
  await jest.advanceTimersByTimeAsync(typeof step === 'number' ? step : 0);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Case = {
  source?: Partial<Source<Row>>;
  steps: [step: string | number, state: string][];
  /** Numbers of the requested pages. */
  pages?: number[];
  /** Rows passed to the callbacks, by call. */
  notified?: string[];
  /** Time of the last refresh, in milliseconds since the start. */
  refreshed?: number;
};

const cases: Record<string, Case> = {
  'pages load one by one until a short page ends the list': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['end', 'abc+'],
      ['2 returns def', 'abcdef'],
      ['end', 'abcdef+'],
      ['3 returns g', 'abcdefg.'],
      ['end', 'abcdefg.'],
    ],
    pages: [1, 2, 3],
    notified: ['abc', 'def', 'g'],
  },
  'an empty page after a full last page ends the list without a callback': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns', 'abc.'],
    ],
    notified: ['abc'],
  },
  'after a removal, the row that moved up to an earlier page is loaded': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns def', 'abcdef'],
      ['remove b', 'acdef'],
      ['end', 'acdef+'],
      ['3 returns efg', 'acdefg'],
      ['end', 'acdefg+'],
      ['4 returns h', 'acdefgh.'],
    ],
    pages: [1, 2, 2, 3],
  },
  'a removed row stays removed, even if the server still returns it': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns def', 'abcdef'],
      ['remove e', 'abcdf'],
      ['end', 'abcdf+'],
      ['3 returns def', 'abcdf+'],
      ['4 returns ghi', 'abcdfghi'],
    ],
    pages: [1, 2, 2, 3],
  },
  'a row that moves up while the next page is loading is not skipped': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['remove b', 'ac+'],
      ['2 returns e', 'ace+'],
      ['3 returns acd', 'aced'],
      ['end', 'aced+'],
      ['4 returns e', 'aced.'],
    ],
    pages: [1, 2, 1, 2],
  },
  'rows removed during a request are taken into account, even if all rows are gone': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['remove a', 'bc'],
      ['remove b', 'c'],
      ['end', 'c+'],
      ['remove c', '+'],
      ['2 returns def', 'def'],
      ['end', 'def+'],
      ['remove f', 'de+'],
      ['3 returns def', 'de+'],
      ['4 returns deg', 'deg'],
    ],
    pages: [1, 1, 1, 1],
  },
  'a refresh requested before a removal does not restore the row': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['refresh', 'abc refreshing header'],
      ['remove b', 'ac refreshing header'],
      ['2 returns abc', 'ac refreshing header'],
      [1000, 'ac success header'],
      [1000, 'ac success'],
      ['refresh', 'ac refreshing header'],
      ['3 returns abc', 'ac refreshing header'],
      [1000, 'abc success header'],
    ],
  },
  'the list keeps working if a callback throws': {
    source: {
      onNextPage: () => {
        throw new Error('odd');
      },
    },
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns de', 'abcde.'],
    ],
  },
  'an empty list': {
    steps: [
      ['load', 'loading'],
      ['1 returns', '.'],
      ['end', '.'],
    ],
    pages: [1],
    notified: [''],
  },
  'a list without paging loads once': {
    source: { paged: false },
    steps: [
      ['load', 'loading'],
      ['1 returns abcd', 'abcd.'],
      ['end', 'abcd.'],
      ['refresh', 'abcd. refreshing header'],
      ['end', 'abcd. refreshing header'],
    ],
    pages: [1, 1],
  },
  'rows that have moved to a later page are not duplicated': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns cde', 'abcde'],
      ['end', 'abcde+'],
    ],
    pages: [1, 2, 3],
  },
  'repeated rows are kept with `distinct: false`': {
    source: { distinct: false },
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 returns cde', 'abccde'],
    ],
  },
  'a failed first load can be retried': {
    steps: [
      ['load', 'loading'],
      ['1 fails', '. failed'],
      ['end', '. failed'],
      ['load', 'loading'],
      ['2 throws', '. failed'],
      ['load', 'loading'],
      ['3 returns abc', 'abc'],
    ],
    notified: ['', '', 'abc'],
  },
  'a failed next page is requested again': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['2 fails', 'abc'],
      ['end', 'abc+'],
      ['3 throws', 'abc'],
      ['end', 'abc+'],
      ['4 returns d', 'abcd.'],
    ],
    pages: [1, 2, 2, 2],
  },
  'a refresh takes at least a second and shows its success for a while': {
    steps: [
      ['load', 'loading'],
      ['1 returns ab', 'ab.'],
      ['refresh', 'ab. refreshing header'],
      ['refresh', 'ab. refreshing header'],
      ['end', 'ab. refreshing header'],
      ['2 returns xyz', 'ab. refreshing header'],
      [999, 'ab. refreshing header'],
      [1, 'xyz success header'],
      [799, 'xyz success header'],
      [1, 'xyz success'],
      ['headerClosed', 'xyz'],
      ['end', 'xyz+'],
    ],
    pages: [1, 1, 2],
    notified: ['ab', 'xyz'],
    refreshed: 1000,
  },
  'a failed refresh keeps the rows and the time of the last refresh': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['refresh', 'abc refreshing header'],
      ['2 fails', 'abc refreshing header'],
      [1000, 'abc failed'],
      ['end', 'abc+ failed'],
      ['3 returns d', 'abcd. failed'],
    ],
    notified: ['abc', 'd'],
    refreshed: 0,
  },
  'no further pages are requested after a failed first page': {
    steps: [
      ['load', 'loading'],
      ['1 fails', '. failed'],
      ['refresh', '. failed refreshing header'],
      ['2 fails', '. failed refreshing header'],
      [1000, '. failed'],
      ['end', '. failed'],
    ],
    pages: [1, 1],
  },
  'a new refresh replaces the success message of the previous one': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['refresh', 'abc refreshing header'],
      ['2 returns def', 'abc refreshing header'],
      [1000, 'def success header'],
      [500, 'def success header'],
      ['refresh', 'def refreshing header'],
      [900, 'def refreshing header'],
    ],
  },
  'a next page that arrives after a refresh is dropped as stale': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['end', 'abc+'],
      ['refresh', 'abc+ refreshing header'],
      ['3 returns xyz', 'abc+ refreshing header'],
      [1000, 'xyz success header'],
      ['end', 'xyz+ success header'],
      ['2 returns def', 'xyz+ success header'],
      ['4 returns u', 'xyzu. success header'],
    ],
    pages: [1, 2, 1, 2],
  },
  'a refresh during the first load replaces its rows': {
    steps: [
      ['load', 'loading'],
      ['refresh', 'loading refreshing header'],
      ['1 returns abc', 'abc refreshing header'],
      ['2 returns def', 'abc refreshing header'],
      [1000, 'def success header'],
    ],
  },
  'responses for old filters are dropped': {
    steps: [
      ['load', 'loading'],
      ['filter x', 'loading'],
      ['1 returns abc', 'loading'],
      ['2 returns def', 'def'],
      ['refresh', 'def refreshing header'],
      ['filter y', 'loading'],
      ['3 returns abc', 'loading'],
      [1000, 'loading'],
      ['4 returns xyz', 'xyz'],
    ],
    notified: [],
  },
  'rows of old filters are removed, even if the load for new ones fails': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['filter x', 'loading'],
      ['2 throws', '. failed'],
    ],
  },
  'responses after unmounting are dropped': {
    steps: [
      ['load', 'loading'],
      ['1 returns abc', 'abc'],
      ['refresh', 'abc refreshing header'],
      ['close', 'abc refreshing header'],
      ['2 returns def', 'abc refreshing header'],
      [1000, 'abc refreshing header'],
    ],
  },
};

test.each(Object.entries(cases))('%s', async (_, { source, steps, pages, notified, refreshed }) => {
  const list = open(source);
  const opened = Date.now();
  const outcome: typeof steps = [];
  for (const [step] of steps) {
    await run(list, step);
    outcome.push([step, describeState(list)]);
  }
  expect(outcome).toEqual(steps);
  if (pages) expect(list.requests.map(({ page }) => page)).toEqual(pages);
  if (notified) expect(list.notified).toEqual(notified);
  const { lastRefreshTime } = list.paging.store.getState();
  if (refreshed !== undefined) expect(lastRefreshTime - opened).toBe(refreshed);
});
