import { createPaging } from './paging';
import type { Answer, Source } from './source';

jest.mock('@/core/log', () => ({ log: jest.fn() }));

type Row = { id: string };

/** Rows with the given letters as ids. */
const rows = (ids: string) => [...ids].map(id => ({ id }));

/** A list whose server answers when the script says so. */
const open = (rules?: Partial<Source<Row>>) => {
  const paging = createPaging<Row>();
  const asked: { page: number; give: (answer: Answer<Row>) => void; fail: () => void }[] = [];
  const told: string[] = [];
  const tell = (given: Row[]) => told.push(given.map(({ id }) => id).join(''));
  const source: Source<Row> = {
    filters: '',
    paged: true,
    pageSize: 3,
    keyName: 'id',
    distinct: true,
    onFirstPage: tell,
    onNextPage: tell,
    ...rules,
    ask: page => new Promise((give, fail) => asked.push({ page, give, fail })),
  };
  return { paging, asked, told, source };
};

type List = ReturnType<typeof open>;

/** Letters are rows; "+" says that more are on their way, "." that there are no more. */
const seen = ({ paging }: List) => {
  const state = paging.store.getState();
  const letters = state.items.map(({ row }) => row.id).join('');
  const mark = (state.loadingMore ? '+' : '') + (state.noMore ? '.' : '');
  const what = [
    state.initialLoading ? 'loading' : letters + mark,
    state.failure && 'failed',
    state.status !== 'idle' && state.status,
    state.held && 'held',
  ];
  return what.filter(Boolean).join(' ');
};

/** What happens: "2 gives abc" answers the second question, "2 breaks" throws. A number lets time pass. */
const play = async (list: List, step: string | number) => {
  const { paging, asked, source } = list;
  const [, number = '', what = '', letters = ''] = /^(\d*) ?(\w+) ?(\w*)$/.exec(`${step}`) ?? [];
  const question = asked[Number(number) - 1];
  const acts: Record<string, () => unknown> = {
    gives: () => question?.give({ rows: rows(letters) }),
    fails: () => question?.give({ failure: { msg: 'busy' } }),
    breaks: () => question?.fail(),
    load: () => void paging.load(source),
    filter: () => void paging.load({ ...source, filters: letters }),
    refresh: () => void paging.refresh(source),
    end: () => void paging.loadMore(source),
    touch: () => paging.touch(),
    remove: () => paging.removeItem(source, ({ id }) => id === letters),
    close: () => paging.close(),
    rest: () => paging.rest(),
  };
  if (typeof step === 'string') acts[what]?.();
  await jest.advanceTimersByTimeAsync(typeof step === 'number' ? step : 0);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Case = {
  source?: Partial<Source<Row>>;
  steps: [step: string | number, seen: string][];
  /** The pages that were asked for. */
  pages?: number[];
  /** What `onLoadEnd` was told. */
  told?: string[];
  /** Milliseconds from the start to the time that the header shows. */
  refreshed?: number;
};

const cases: Record<string, Case> = {
  'page after page, until one is short': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['end', 'abc+'],
      ['2 gives def', 'abcdef'],
      ['end', 'abcdef+'],
      ['3 gives g', 'abcdefg.'],
      ['end', 'abcdefg.'],
    ],
    pages: [1, 2, 3],
    told: ['abc', 'def', 'g'],
  },
  'a full last page is followed by an empty one, which nobody is told of': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives', 'abc.'],
    ],
    told: ['abc'],
  },
  'after a removal the list goes on with the row that moved up': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives def', 'abcdef'],
      ['remove b', 'acdef'],
      ['end', 'acdef+'],
      ['3 gives efg', 'acdefg'],
      ['end', 'acdefg+'],
      ['4 gives h', 'acdefgh.'],
    ],
    pages: [1, 2, 2, 3],
  },
  'a removed row stays away where the server still lists it': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives def', 'abcdef'],
      ['remove e', 'abcdf'],
      ['end', 'abcdf+'],
      ['3 gives def', 'abcdf+'],
      ['4 gives ghi', 'abcdfghi'],
    ],
    pages: [1, 2, 2, 3],
  },
  'a row that moves up while the next page is on its way is not passed by': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['remove b', 'ac+'],
      ['2 gives e', 'ace+'],
      ['3 gives acd', 'aced'],
      ['end', 'aced+'],
      ['4 gives e', 'aced.'],
    ],
    pages: [1, 2, 1, 2],
  },
  'a removal counts also when no row is known for sure any more': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['remove a', 'bc'],
      ['remove b', 'c'],
      ['end', 'c+'],
      ['remove c', '+'],
      ['2 gives def', 'def'],
      ['end', 'def+'],
      ['remove f', 'de+'],
      ['3 gives def', 'de+'],
      ['4 gives deg', 'deg'],
    ],
    pages: [1, 1, 1, 1],
  },
  'a refresh that was asked before a removal does not bring the row back': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['refresh', 'abc refreshing held'],
      ['remove b', 'ac refreshing held'],
      ['2 gives abc', 'ac refreshing held'],
      [1000, 'ac success held'],
      [1000, 'ac success'],
      ['refresh', 'ac refreshing held'],
      ['3 gives abc', 'ac refreshing held'],
      [1000, 'abc success held'],
    ],
  },
  'a screen that fails to take the rows does not end the list': {
    source: {
      onNextPage: () => {
        throw new Error('odd');
      },
    },
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives de', 'abcde.'],
    ],
  },
  'an empty list': {
    steps: [
      ['load', 'loading'],
      ['1 gives', '.'],
      ['end', '.'],
    ],
    pages: [1],
    told: [''],
  },
  'a list without pages': {
    source: { paged: false },
    steps: [
      ['load', 'loading'],
      ['1 gives abcd', 'abcd.'],
      ['end', 'abcd.'],
      ['refresh', 'abcd. refreshing held'],
      ['end', 'abcd. refreshing held'],
    ],
    pages: [1, 1],
  },
  'rows that moved to a later page are not shown twice': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives cde', 'abcde'],
      ['end', 'abcde+'],
    ],
    pages: [1, 2, 3],
  },
  'unless the list wants them all': {
    source: { distinct: false },
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 gives cde', 'abccde'],
    ],
  },
  'a failed first load, and another try': {
    steps: [
      ['load', 'loading'],
      ['1 fails', '. failed'],
      ['end', '. failed'],
      ['load', 'loading'],
      ['2 breaks', '. failed'],
      ['load', 'loading'],
      ['3 gives abc', 'abc'],
    ],
    told: ['', '', 'abc'],
  },
  'a failed next page is asked for again': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['2 fails', 'abc'],
      ['end', 'abc+'],
      ['3 breaks', 'abc'],
      ['end', 'abc+'],
      ['4 gives d', 'abcd.'],
    ],
    pages: [1, 2, 2, 2],
  },
  'a refresh takes a second at least, and says for a while that it went well': {
    steps: [
      ['load', 'loading'],
      ['1 gives ab', 'ab.'],
      ['refresh', 'ab. refreshing held'],
      ['refresh', 'ab. refreshing held'],
      ['end', 'ab. refreshing held'],
      ['2 gives xyz', 'ab. refreshing held'],
      [999, 'ab. refreshing held'],
      [1, 'xyz success held'],
      [799, 'xyz success held'],
      [1, 'xyz success'],
      ['rest', 'xyz'],
      ['end', 'xyz+'],
    ],
    pages: [1, 1, 2],
    told: ['ab', 'xyz'],
    refreshed: 1000,
  },
  'a failed refresh keeps the rows and the old time': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['refresh', 'abc refreshing held'],
      ['2 fails', 'abc refreshing held'],
      [1000, 'abc'],
      ['end', 'abc+'],
      ['3 gives d', 'abcd.'],
    ],
    told: ['abc', 'd'],
    refreshed: 0,
  },
  'nothing follows a first page that never came': {
    steps: [
      ['load', 'loading'],
      ['1 fails', '. failed'],
      ['refresh', '. failed refreshing held'],
      ['2 fails', '. failed refreshing held'],
      [1000, '. failed'],
      ['end', '. failed'],
    ],
    pages: [1, 1],
  },
  'a new refresh ends the success of the one before': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['refresh', 'abc refreshing held'],
      ['2 gives def', 'abc refreshing held'],
      [1000, 'def success held'],
      [500, 'def success held'],
      ['refresh', 'def refreshing held'],
      [900, 'def refreshing held'],
    ],
  },
  'a page that comes after a refresh belongs to the old rows': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['end', 'abc+'],
      ['refresh', 'abc+ refreshing held'],
      ['3 gives xyz', 'abc+ refreshing held'],
      [1000, 'xyz success held'],
      ['end', 'xyz+ success held'],
      ['2 gives def', 'xyz+ success held'],
      ['4 gives u', 'xyzu. success held'],
    ],
    pages: [1, 2, 1, 2],
  },
  'a refresh during the first load': {
    steps: [
      ['load', 'loading'],
      ['refresh', 'loading refreshing held'],
      ['1 gives abc', 'abc refreshing held'],
      ['2 gives def', 'abc refreshing held'],
      [1000, 'def success held'],
    ],
  },
  'answers for old filters are dropped': {
    steps: [
      ['load', 'loading'],
      ['filter x', 'loading'],
      ['1 gives abc', 'loading'],
      ['2 gives def', 'def'],
      ['refresh', 'def refreshing held'],
      ['filter y', 'loading'],
      ['3 gives abc', 'loading'],
      [1000, 'loading'],
      ['4 gives xyz', 'xyz'],
    ],
    told: [],
  },
  'rows of old filters never stand under new ones': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['filter x', 'loading'],
      ['2 breaks', '. failed'],
    ],
  },
  'nothing happens after closing': {
    steps: [
      ['load', 'loading'],
      ['1 gives abc', 'abc'],
      ['refresh', 'abc refreshing held'],
      ['close', 'abc refreshing held'],
      ['2 gives def', 'abc refreshing held'],
      [1000, 'abc refreshing held'],
    ],
  },
};

test.each(Object.entries(cases))('%s', async (_, { source, steps, pages, told, refreshed }) => {
  const list = open(source);
  const opened = Date.now();
  const outcome: typeof steps = [];
  for (const [step] of steps) {
    await play(list, step);
    outcome.push([step, seen(list)]);
  }
  expect(outcome).toEqual(steps);
  if (pages) expect(list.asked.map(({ page }) => page)).toEqual(pages);
  if (told) expect(list.told).toEqual(told);
  const { lastRefreshTime } = list.paging.store.getState();
  if (refreshed !== undefined) expect(lastRefreshTime - opened).toBe(refreshed);
});
