import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from './session';

type Found<Facts> = readonly (readonly [id: string, facts: Facts])[];

/**
 * Creates a store for facts about records that several screens show, such as whether the user likes an article.
 * Each response that contains a record updates all screens. Stale responses never overwrite newer facts, and the
 * store is cleared when the login changes.
 */
export const createKnown = <Facts>() => {
  type Entry = { facts: Facts; request: number };
  const store = createStore<ReadonlyMap<string, Entry>>(() => new Map());
  /** Number of the last request or change. */
  let last = 0;
  /** Requests with a lower number belong to an earlier login. */
  let firstOfLogin = 0;

  const update = (found: Found<Facts>, request: number) => {
    if (request < firstOfLogin) return;
    const known = store.getState();
    const newer = found.filter(([id]) => (known.get(id)?.request ?? 0) < request);
    if (!newer.length) return;
    store.setState(
      new Map([...known, ...newer.map(([id, facts]) => [id, { facts, request }] as const)]),
      true,
    );
  };

  useUserInfo.subscribe(({ token }, before) => {
    if (token === before.token) return;
    firstOfLogin = ++last;
    store.setState(new Map(), true);
  });

  return {
    /** Sends a request and updates the store from its response, which is returned unchanged. */
    updateFrom: async <Data>(
      call: () => Promise<ApiResult<Data>>,
      find: (data: Data) => Found<Facts>,
    ): Promise<ApiResult<Data>> => {
      const request = ++last;
      const response = await call();
      if (!response[0]) update(find(response[1] as Data), request);
      return response;
    },
    /** Call it after the server has accepted a change by the user. */
    change: (id: string, facts: Facts) => update([[id, facts]], ++last),
    useFacts: (id: string): Facts | undefined => useStore(store, known => known.get(id)?.facts),
  };
};
