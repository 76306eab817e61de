/** Position and size of a cell. */
export type Place = { x: number; y: number; width: number; actualHeight: number };

/** Argument of `renderItem`: an item, with the position and size of its cell. */
export type Placed<Item> = Item & Place;

type Columns = {
  count: number;
  /** Total width, including the gaps. */
  width: number;
  columnGap: number;
  rowGap: number;
  /** Offset of the first column. */
  left?: number;
};

export const columnWidth = ({ count, width, columnGap }: Columns) =>
  (width - columnGap * (count - 1)) / count;

export type Cell<Item> = Place & { item: Item; index: number };

/** Positions each item below the shortest column, or the leftmost of equal ones. */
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

export const placed = <Item>({ item, index, ...place }: Cell<Item>): Placed<Item> => ({
  ...item,
  ...place,
});

export const bottomOf = (places: readonly Place[]) =>
  places.reduce((bottom, { y, actualHeight }) => Math.max(bottom, y + actualHeight), 0);

type Sized = { height?: number; originalWidth?: number; originalHeight?: number };

/** Height of a cell that is not measured yet, if there is no estimate. */
export const UNKNOWN_HEIGHT = 200;

/** Estimates the height of a cell before it is measured, from the item's height or the size of its image. */
export const estimateHeight = (item: object, width: number) => {
  const { height, originalWidth, originalHeight } = item as Sized;
  if (height) return height;
  if (originalWidth && originalHeight) return (width / originalWidth) * originalHeight;
  return UNKNOWN_HEIGHT;
};
