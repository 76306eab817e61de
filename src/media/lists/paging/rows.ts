/** Row with its key and index. The object is reused as long as all three stay the same. */
export type Listed<Row> = { key: string; row: Row; index: number };

/** Id of a row, or `undefined` if it has none. */
export const idOf = (row: object, keyName: string): unknown => {
  const id = (row as Record<string, unknown>)[keyName];
  return id === null ? undefined : id;
};

/** Generated keys for rows without an id. They are never reused, since `useRowState` stores its values by key. */
const generatedKeys = new WeakMap<object, string>();
let generatedCount = 0;

const generatedKey = (row: object) => {
  const key = generatedKeys.get(row) ?? `row ${(generatedCount += 1)}`;
  generatedKeys.set(row, key);
  return key;
};

/** Adds an index and a unique key to each row. */
export const listRows = <Row extends object>(
  rows: readonly Row[],
  former: readonly Listed<Row>[],
  keyName: string,
): readonly Listed<Row>[] => {
  const taken = new Set<string>();
  return rows.map((row, index) => {
    let key = String(idOf(row, keyName) ?? generatedKey(row));
    while (taken.has(key)) key += ' again';
    taken.add(key);
    const before = former[index];
    return before?.row === row && before.key === key ? before : { key, row, index };
  });
};
