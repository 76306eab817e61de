import type { ApiResult } from './result';

type Listed<Item> = readonly Item[] | { records?: readonly Item[] } | null | undefined;

const itemsOf = <Item>(listed: Listed<Item>): readonly Item[] =>
  ((listed && 'records' in listed ? listed.records : (listed as readonly Item[])) ?? []).filter(
    Boolean,
  );

type Making<Item> = {
  /** Yields nothing when the user has taken it back meanwhile. */
  make: () => Promise<ApiResult<unknown>> | undefined;
  /** Whether a new record is what was to be made. */
  isIt: (item: Item) => boolean;
};

/**
 * Makes records that must not exist twice, such as transfers. An answer can be lost after the server has acted,
 * so a failure is believed only when `list`, the newest records first, shows nothing new; and before the next
 * attempt the list is asked again, since the server may have taken its time.
 */
export const createMaker = <Item extends { id: string }>(
  list: () => Promise<ApiResult<Listed<Item>>>,
) => {
  let wasMade: (items: readonly Item[]) => boolean = () => false;

  return async ({ make, isIt }: Making<Item>): Promise<ApiResult<true> | undefined> => {
    const [unread, listed] = await list();
    if (unread) return [unread, undefined];
    const before = itemsOf(listed);
    if (!wasMade(before)) {
      const known = new Set(before.map(({ id }) => id));
      wasMade = items => items.some(item => !known.has(item.id) && isIt(item));
      const outcome = await make();
      if (!outcome) return undefined;
      const [failure] = outcome;
      if (failure) {
        const [, after] = await list();
        if (!wasMade(itemsOf(after))) return [failure, undefined];
      }
    }
    wasMade = () => false;
    return [null, true];
  };
};
