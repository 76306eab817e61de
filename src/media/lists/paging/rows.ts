/** A row in its place. It stays the same object as long as row, key and place do. */
export type Listed<Row> = { key: string; row: Row; index: number };

/** The value of a row's identifying field; nothing when the row has none. */
export const idOf = (row: object, keyName: string): unknown => {
  const id = (row as Record<string, unknown>)[keyName];
  return id === null ? undefined : id;
};

/** Keys of the rows that bring none of their own. None is given twice: what a row remembers goes by its key. */
const givenKeys = new WeakMap<object, string>();
let given = 0;

const givenKey = (row: object) => {
  const key = givenKeys.get(row) ?? `row ${(given += 1)}`;
  givenKeys.set(row, key);
  return key;
};

/** Gives the rows their places and keys that are unique in the list. */
export const listRows = <Row extends object>(
  rows: readonly Row[],
  former: readonly Listed<Row>[],
  keyName: string,
): readonly Listed<Row>[] => {
  const taken = new Set<string>();
  return rows.map((row, index) => {
    let key = String(idOf(row, keyName) ?? givenKey(row));
    while (taken.has(key)) key += ' again';
    taken.add(key);
    const before = former[index];
    return before?.row === row && before.key === key ? before : { key, row, index };
  });
};
