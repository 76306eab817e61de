import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import { useRequest } from './use-request';

let mockFocused = true;
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => mockFocused }));

type Answer = (outcome: ApiResult<string>) => void;
let answers: Answer[] = [];
const call = jest.fn(() => new Promise<ApiResult<string>>(answer => answers.push(answer)));
const answer = (place: number, outcome: ApiResult<string>) =>
  act(async () => answers[place]?.(outcome));

beforeEach(() => {
  answers = [];
  mockFocused = true;
  call.mockClear();
});

test('data stay while a reload runs or fails, and go with the inputs they were read for', async () => {
  const { result, rerender } = renderHook(({ id }: { id: number }) => useRequest(call, [id]), {
    initialProps: { id: 1 },
  });
  expect(result.current).toMatchObject({ data: undefined, loading: true });
  await answer(0, [null, 'one']);
  expect(result.current).toMatchObject({ data: 'one', loading: false });

  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ data: 'one', loading: true });
  await answer(1, [{ msg: 'busy' }, undefined]);
  expect(result.current).toMatchObject({ data: 'one', error: { msg: 'busy' }, loading: false });

  act(() => void result.current.reload());
  rerender({ id: 2 });
  expect(result.current).toMatchObject({ data: undefined, error: undefined, loading: true });
  await answer(3, [null, 'two']);
  await answer(2, [null, 'late']);
  expect(result.current).toMatchObject({ data: 'two', loading: false });
});

test('it waits for its condition, and reads again when the user comes back', async () => {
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

test('a call that throws has failed', async () => {
  const { result } = renderHook(() => useRequest(() => Promise.reject(new Error('odd'))));
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.error?.message).toBe('odd');
});
