import { carryOut, QUIET, type Quiet } from './carry-out';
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
  /**
   * For what people write. With other words it is another record, whatever has become of an earlier attempt;
   * without, one attempt that has arrived is enough. Words are sent even when the list cannot be read: to have
   * them twice does less harm than to lose them.
   */
  words?: string;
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
  const nothing = () => false;
  let wasMade: (items: readonly Item[]) => boolean = nothing;
  let written: string | undefined;

  return async (making: Making<Item>): Promise<ApiResult<true> | undefined> => {
    const { make, isIt, isWanted, words } = making;
    if (words !== written) wasMade = nothing;
    written = words;
    const isWritten = words !== undefined;
    const [unread, listed] = await list(isWritten ? QUIET : undefined);
    if (unread && !isWritten) return [unread, undefined];
    const before = itemsOf(listed);
    if (!wasMade(before)) {
      if (!isWanted()) return undefined;
      const known = new Set(before.map(({ id }) => id));
      if (!unread) wasMade = items => items.some(item => !known.has(item.id) && isIt(item));
      const [failure] = await carryOut(make, async quiet =>
        wasMade(itemsOf((await list(quiet))[1])),
      );
      if (failure) return [failure, undefined];
    }
    wasMade = nothing;
    return [null, true];
  };
};
