/** A row in its place. It stays the same object as long as row, key and place do. */
export type Listed<Row> = { key: string; row: Row; index: number };

/** The value of a row's identifying field; nothing when the row has none. */
export const idOf = (row: object, keyName: string): unknown => {
  const id = (row as Record<string, unknown>)[keyName];
  return id === null ? undefined : id;
};

/** Keys of the rows that bring none of their own. */
const givenKeys = new WeakMap<object, string>();

/** Lets each row without an id be told from all others by the page that brought it, and its place there. */
export const nameRows = (rows: readonly object[], page: number, keyName: string) =>
  rows.forEach((row, place) => {
    if (idOf(row, keyName) === undefined) givenKeys.set(row, `page ${page}/${place}`);
  });

/** Gives the rows their places and keys that are unique in the list. */
export const listRows = <Row extends object>(
  rows: readonly Row[],
  former: readonly Listed<Row>[],
  keyName: string,
): readonly Listed<Row>[] => {
  const taken = new Set<string>();
  return rows.map((row, index) => {
    let key = String(idOf(row, keyName) ?? givenKeys.get(row) ?? `place ${index}`);
    while (taken.has(key)) key += ' again';
    taken.add(key);
    const before = former[index];
    return before?.row === row && before.key === key ? before : { key, row, index };
  });
};
