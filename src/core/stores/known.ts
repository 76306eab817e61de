import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from './session';

type Found<Facts> = readonly (readonly [id: string, facts: Facts])[];

/**
 * What several screens show of the same records: whether the user likes an article, whom they follow. Every
 * answer that holds such a record brings all of them up to date, so that none needs a reload to agree with the
 * others. An answer to an older question never undoes what a newer one has told. It goes with the login.
 */
export const createKnown = <Facts>() => {
  type Entry = { facts: Facts; turn: number };
  const store = createStore<ReadonlyMap<string, Entry>>(() => new Map());
  let turn = 0;
  /** What was asked before this turn was asked for another login. */
  let first = 0;

  const learn = (found: Found<Facts>, asked: number) => {
    if (asked < first) return;
    const known = store.getState();
    const news = found.filter(([id]) => (known.get(id)?.turn ?? 0) < asked);
    if (!news.length) return;
    store.setState(
      new Map([...known, ...news.map(([id, facts]) => [id, { facts, turn: asked }] as const)]),
      true,
    );
  };

  useUserInfo.subscribe(({ token }, before) => {
    if (token === before.token) return;
    first = ++turn;
    store.setState(new Map(), true);
  });

  return {
    /** Passes the answer of a call on, and learns from it. */
    learnFrom: async <Data>(
      call: () => Promise<ApiResult<Data>>,
      find: (data: Data) => Found<Facts>,
    ): Promise<ApiResult<Data>> => {
      const asked = ++turn;
      const answer = await call();
      if (!answer[0]) learn(find(answer[1] as Data), asked);
      return answer;
    },
    /** The user has changed it, and the platform has agreed. */
    change: (id: string, facts: Facts) => learn([[id, facts]], ++turn),
    useFacts: (id: string): Facts | undefined => useStore(store, known => known.get(id)?.facts),
  };
};

/** The records of an answer, without odd ones. */
export const recordsOf = <Item extends object>(
  data: { records?: readonly (Item | null)[] | null } | null | undefined,
): Item[] =>
  Array.isArray(data?.records) ? data.records.filter(one => one && typeof one === 'object') : [];
