import { Toast } from '@/core/overlays/toast';
import { i18n } from '@/localisation/i18n';
import { carryOut, QUIET, type Quiet } from './carry-out';
import type { ApiResult } from './result';

/** For an earlier attempt that has arrived, when something else is asked for by now. Yields what the user is told. */
export const tellEarlierArrived = () => {
  const message = i18n.text('common:error.earlierArrived');
  Toast.show({ kind: 'offline', message, duration: 4, centred: true });
  return message;
};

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
 * platform may have taken its time. When that one has arrived and the user asks for something else by now, they
 * are told so and decide: neither is theirs called sent, nor are there two unasked. Yields nothing when the user
 * has taken it back.
 */
export const createMaker = <Item extends { id: string }>(
  list: (quiet?: Quiet) => Promise<ApiResult<Listed<Item>>>,
) => {
  const nothing = () => undefined;
  let findMade: (items: readonly Item[]) => Item | undefined = nothing;
  let written: string | undefined;

  return async (making: Making<Item>): Promise<ApiResult<true> | undefined> => {
    const { make, isIt, isWanted, words } = making;
    if (words !== written) findMade = nothing;
    written = words;
    const isWritten = words !== undefined;
    const [unread, listed] = await list(isWritten ? QUIET : undefined);
    if (unread && !isWritten) return [unread, undefined];
    const before = itemsOf(listed);
    const earlier = findMade(before);
    if (earlier && !isIt(earlier)) {
      findMade = nothing;
      return [{ msg: tellEarlierArrived() }, undefined];
    }
    if (!earlier) {
      if (!isWanted()) return undefined;
      const known = new Set(before.map(({ id }) => id));
      if (!unread) findMade = items => items.find(item => !known.has(item.id) && isIt(item));
      const [failure] = await carryOut(make, async quiet =>
        Boolean(findMade(itemsOf((await list(quiet))[1]))),
      );
      if (failure) return [failure, undefined];
    }
    findMade = nothing;
    return [null, true];
  };
};
