/** Where a cell stands, from the start of the cells. */
export type Place = { x: number; y: number; width: number; actualHeight: number };

/** What `renderItem` receives: an item with the place of its cell. */
export type Placed<Item> = Item & Place;

type Columns = {
  count: number;
  /** Of all columns together, with the gaps between them. */
  width: number;
  columnGap: number;
  rowGap: number;
  /** From the edge to the first column. */
  left?: number;
};

export const columnWidth = ({ count, width, columnGap }: Columns) =>
  (width - columnGap * (count - 1)) / count;

/** An item that has found its place in the columns. */
export type Cell<Item> = Place & { item: Item; index: number };

/** Puts each item under the shortest column, the left one if there are several. */
export const placeInColumns = <Item>(
  items: readonly Item[],
  heightOf: (item: Item, index: number) => number,
  columns: Columns,
): Cell<Item>[] => {
  const { count, columnGap, rowGap, left = 0 } = columns;
  const width = columnWidth(columns);
  const ends = Array.from({ length: count }, () => 0);
  return items.map((item, index) => {
    const y = Math.min(...ends);
    const column = ends.indexOf(y);
    const actualHeight = heightOf(item, index);
    ends[column] = y + actualHeight + rowGap;
    return { item, index, x: left + column * (width + columnGap), y, width, actualHeight };
  });
};

/** The item of a cell together with its place. */
export const placed = <Item>({ item, index, ...place }: Cell<Item>): Placed<Item> => ({
  ...item,
  ...place,
});

export const bottomOf = (places: readonly Place[]) =>
  places.reduce((bottom, { y, actualHeight }) => Math.max(bottom, y + actualHeight), 0);

type Sized = { height?: number; originalWidth?: number; originalHeight?: number };

const UNKNOWN_HEIGHT = 200;

/** How high a cell probably is before it has been rendered: the item or its picture may tell. */
export const estimateHeight = (item: object, width: number) => {
  const { height, originalWidth, originalHeight } = item as Sized;
  if (height) return height;
  if (originalWidth && originalHeight) return (width / originalWidth) * originalHeight;
  return UNKNOWN_HEIGHT;
};
