import { createPaging } from './paging';
import type { Source } from './source';

type Row = { id?: number | string; name: string };

/** Paged list with its first two pages loaded. */
const listOf = async (...pages: Row[][]) => {
  const paging = createPaging<Row>();
  const source: Source<Row> = {
    filters: '',
    paged: true,
    pageSize: 2,
    keyName: 'id',
    distinct: true,
    fetchPage: async page => ({ rows: pages[page - 1] ?? [] }),
  };
  await paging.load(source);
  await paging.loadMore(source);
  return { paging, source, items: () => paging.store.getState().items };
};

const a = { id: 1, name: 'a' };
const b = { id: 2, name: 'b' };
const c = { id: 3, name: 'c' };
const names = (items: readonly { row: Row }[]) => items.map(({ row }) => row.name).join('');

test('rows without an id get unique keys, which stay when other rows are removed', async () => {
  const nameless = ['a', 'b', 'c', 'd'].map(name => ({ name }));
  const { paging, source, items } = await listOf(nameless.slice(0, 2), nameless.slice(2));
  const before = items();
  expect(names(before)).toBe('abcd');
  expect(new Set(before.map(({ key }) => key)).size).toBe(4);

  paging.removeItem(source, ({ name }) => name === 'a');
  expect(items().map(({ key }) => key)).toEqual(before.slice(1).map(({ key }) => key));
});

test('rows with the same id have different keys', async () => {
  const { items } = await listOf([a, { ...a, id: '1' }], [c]);
  expect(new Set(items().map(({ key }) => key)).size).toBe(3);
});

test('updating, removing and replacing rows keeps the other row objects', async () => {
  const { paging, source, items } = await listOf([a, { ...a, name: 'A' }], [b, c]);
  const before = items();

  paging.updateItem(source, { id: 1, name: 'x' });
  expect(names(items())).toBe('xxbc');
  expect(items()[2]).toBe(before[2]);
  paging.updateItem(source, { id: 4, name: 'y' });
  paging.updateItem(source, { name: 'y' });
  expect(names(items())).toBe('xxbc');

  paging.removeItem(source, ({ name }) => name === 'x');
  expect(items().map(({ row, index }) => row.name + index)).toEqual(['b0', 'c1']);
  paging.setData(source, rows => [...rows].reverse());
  expect(names(items())).toBe('cb');
  paging.setData(source, []);
  expect(items()).toEqual([]);
});
