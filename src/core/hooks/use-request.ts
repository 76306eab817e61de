import { useEffect, useEffectEvent, useState, type DependencyList } from 'react';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { settle, type ApiResult, type RequestFailure } from '@/core/request/result';
import { useLatest } from './use-latest';

export type RequestState<Data> = {
  /** Data of the last successful request, kept during a reload and after a failed one. */
  data: Data | undefined;
  /** Error of the last request. Kept during a reload, as `data` are still old. */
  error: RequestFailure | undefined;
  /** Also true before the first request, while `when` is false. */
  loading: boolean;
  reload: () => Promise<void>;
};

type Options = {
  /** Reloads whenever the screen gets the focus. */
  onFocus?: boolean;
  /** Delays the request until this is true. Default: true. */
  when?: boolean;
};

type Kept<Data> = Omit<RequestState<Data>, 'reload'> & { inputs: DependencyList };

const isSame = (one: DependencyList, other: DependencyList) =>
  one.length === other.length && one.every((value, place) => Object.is(value, other[place]));

/**
 * Sends a request on mount and whenever one of `inputs` changes. Stale responses and those after unmounting
 * are dropped, and old data are removed as soon as the inputs change.
 */
export function useRequest<Data>(
  call: () => Promise<ApiResult<Data>>,
  inputs: DependencyList = [],
  { onFocus = false, when = true }: Options = {},
): RequestState<Data> {
  const focused = useScreenFocus();
  const latest = useLatest();
  const nothing = { inputs, data: undefined, error: undefined, loading: true };
  const [kept, keep] = useState<Kept<Data>>(nothing);

  const load = () => {
    keep(old => ({ ...(isSame(old.inputs, inputs) ? old : nothing), loading: true }));
    return latest.run(
      () => settle(call),
      ([error, data]) =>
        keep(old => ({
          inputs,
          data: error ? old.data : data,
          error: error ?? undefined,
          loading: false,
        })),
    );
  };
  const start = useEffectEvent(load);

  const active = when && (focused || !onFocus);
  useEffect(() => {
    if (active) void start();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller passes the dependencies
  }, [active, ...inputs]);

  const { data, error, loading } = isSame(kept.inputs, inputs) ? kept : nothing;
  return { data, error, loading, reload: load };
}
