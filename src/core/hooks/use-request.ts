import { useEffect, useEffectEvent, useState, type DependencyList } from 'react';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { settle, type ApiResult, type RequestFailure } from '@/core/request/result';
import { useLatest } from './use-latest';

export type RequestState<Data> = {
  /** The last good data; they stay while a reload runs and after one that failed. */
  data: Data | undefined;
  /** Why the newest call failed; none while it runs or after it succeeded. */
  error: RequestFailure | undefined;
  /** True until the first answer too, also while the call waits for its condition. */
  loading: boolean;
  reload: () => Promise<void>;
};

type Options = {
  /** Reads again whenever the user comes back to the screen. */
  onFocus?: boolean;
  /** The call waits until this is true. */
  when?: boolean;
};

type Kept<Data> = Omit<RequestState<Data>, 'reload'> & { inputs: DependencyList };

const isSame = (one: DependencyList, other: DependencyList) =>
  one.length === other.length && one.every((value, place) => Object.is(value, other[place]));

/**
 * Reads from the server when the screen opens and whenever one of `inputs` changes. The newest call wins,
 * an answer after closing is dropped, and data never outlive the inputs that they were read for.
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
    keep(old => ({
      ...(isSame(old.inputs, inputs) ? old : nothing),
      error: undefined,
      loading: true,
    }));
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
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names what the call depends on
  }, [active, ...inputs]);

  const { data, error, loading } = isSame(kept.inputs, inputs) ? kept : nothing;
  return { data, error, loading, reload: load };
}
