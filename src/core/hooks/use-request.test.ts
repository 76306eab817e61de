import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import { useRequest } from './use-request';

let mockFocused = true;
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => mockFocused }));

type Resolve = (result: ApiResult<string>) => void;
let pending: Resolve[] = [];
const call = jest.fn(() => new Promise<ApiResult<string>>(resolve => pending.push(resolve)));
const respond = (request: number, result: ApiResult<string>) =>
  act(async () => pending[request]?.(result));

beforeEach(() => {
  pending = [];
  mockFocused = true;
  call.mockClear();
});

test('data are kept during a reload and after a failed one, and removed when the inputs change', async () => {
  const { result, rerender } = renderHook(({ id }: { id: number }) => useRequest(call, [id]), {
    initialProps: { id: 1 },
  });
  expect(result.current).toMatchObject({ data: undefined, loading: true });
  await respond(0, [null, 'one']);
  expect(result.current).toMatchObject({ data: 'one', loading: false });

  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ data: 'one', loading: true });
  await respond(1, [{ msg: 'busy' }, undefined]);
  expect(result.current).toMatchObject({ data: 'one', error: { msg: 'busy' }, loading: false });

  act(() => void result.current.reload());
  // the data are still old
  expect(result.current).toMatchObject({ error: { msg: 'busy' }, loading: true });
  rerender({ id: 2 });
  expect(result.current).toMatchObject({ data: undefined, error: undefined, loading: true });
  await respond(3, [null, 'two']);
  await respond(2, [null, 'late']);
  expect(result.current).toMatchObject({ data: 'two', loading: false });
});

test('the request waits for `when`, and is repeated when the screen gets the focus', async () => {
  const { rerender } = renderHook(
    ({ when }: { when: boolean }) => useRequest(call, [], { when, onFocus: true }),
    {
      initialProps: { when: false },
    },
  );
  expect(call).not.toHaveBeenCalled();
  rerender({ when: true });
  expect(call).toHaveBeenCalledTimes(1);
  mockFocused = false;
  rerender({ when: true });
  expect(call).toHaveBeenCalledTimes(1);
  mockFocused = true;
  rerender({ when: true });
  expect(call).toHaveBeenCalledTimes(2);
});

test('a rejected call sets the error', async () => {
  const { result } = renderHook(() => useRequest(() => Promise.reject(new Error('odd'))));
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.error?.message).toBe('odd');
});
