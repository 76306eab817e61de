import { carryOut, type Quiet } from './carry-out';
import type { ApiResult } from './result';

type Listed<Item> = readonly Item[] | { records?: readonly Item[] } | null | undefined;

const itemsOf = <Item>(listed: Listed<Item>): readonly Item[] =>
  ((listed && 'records' in listed ? listed.records : (listed as readonly Item[])) ?? []).filter(
    Boolean,
  );

type Making<Item> = {
  make: (quiet: Quiet) => Promise<ApiResult<unknown>>;
  /** Whether a new record is what was to be made. */
  isIt: (item: Item) => boolean;
  /** False once the user has taken it back. */
  isWanted: () => boolean;
};

/**
 * `carryOut` for new records that must not exist twice, such as transfers: whether one was made is seen in `list`,
 * which brings the newest. Before another attempt it is asked again, since it may not have been reached, or the
 * platform may have taken its time. Yields nothing when the user has taken it back.
 */
export const createMaker = <Item extends { id: string }>(
  list: (quiet?: Quiet) => Promise<ApiResult<Listed<Item>>>,
) => {
  let wasMade: (items: readonly Item[]) => boolean = () => false;

  return async ({ make, isIt, isWanted }: Making<Item>): Promise<ApiResult<true> | undefined> => {
    const [unread, listed] = await list();
    if (unread) return [unread, undefined];
    const before = itemsOf(listed);
    if (!wasMade(before)) {
      if (!isWanted()) return undefined;
      const known = new Set(before.map(({ id }) => id));
      wasMade = items => items.some(item => !known.has(item.id) && isIt(item));
      const [failure] = await carryOut(make, async quiet =>
        wasMade(itemsOf((await list(quiet))[1])),
      );
      if (failure) return [failure, undefined];
    }
    wasMade = () => false;
    return [null, true];
  };
};
