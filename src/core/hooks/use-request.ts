import { useEffect, useEffectEvent, useState, type DependencyList } from 'react';
import { createLatest } from '@/core/request/latest';
import type { ApiResponse, ApiResult, RequestFailure } from '@/core/request/result';

export type RequestState<Data> = {
  /** The last good data; they stay while a reload runs and after one that failed. */
  data: Data | undefined;
  /** Why the newest call failed; none while it runs or after it succeeded. */
  error: RequestFailure | undefined;
  loading: boolean;
  reload: () => Promise<void>;
};

type Call<Data> = () => Promise<ApiResult<ApiResponse<Data>>>;

/**
 * Reads from the server when the screen opens and whenever one of `inputs` changes. The newest call
 * wins, and an answer after closing is dropped.
 */
export function useRequest<Data>(
  call: Call<Data>,
  inputs: DependencyList = [],
): RequestState<Data> {
  const [latest] = useState(createLatest);
  const [state, setState] = useState<Omit<RequestState<Data>, 'reload'>>({
    data: undefined,
    error: undefined,
    loading: true,
  });

  const load = () => {
    setState(old => ({ ...old, error: undefined, loading: true }));
    return latest.run(call, ([error, answer]) =>
      setState(old => ({
        data: error ? old.data : answer.data,
        error: error ?? undefined,
        loading: false,
      })),
    );
  };
  const start = useEffectEvent(load);

  useEffect(() => {
    latest.open();
    void start();
    return latest.close;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller names what the call depends on
  }, inputs);

  return { ...state, reload: load };
}
