import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import { createKnown } from './known';
import { useUserInfo } from './session';

jest.mock('./session', () => ({
  useUserInfo: jest
    .requireActual<typeof import('zustand')>('zustand')
    .create(() => ({ token: '' })),
}));

/** Request that stays pending until the test calls `respond`. */
const pendingRequest = () => {
  let respond: (likes: number) => void = () => {};
  const response = new Promise<ApiResult<number>>(resolve => {
    respond = likes => resolve([null, likes]);
  });
  return { call: () => response, respond };
};

const setup = () => {
  const likes = createKnown<number>();
  const { result } = renderHook(() => likes.useFacts('7'));
  const send = () => {
    const { call, respond } = pendingRequest();
    const response = likes.updateFrom(call, count => [['7', count]]);
    return (count: number) =>
      act(async () => {
        respond(count);
        await response;
      });
  };
  return { likes, shown: result, send };
};

test('a stale response overwrites neither a newer one nor a change by the user', async () => {
  const { likes, shown, send } = setup();
  const older = send();
  const newer = send();
  await newer(2);
  await older(1);
  expect(shown.current).toBe(2);

  const late = send();
  act(() => likes.change('7', 3));
  await late(2);
  expect(shown.current).toBe(3);
});

test('facts and pending responses of one login are dropped for the next', async () => {
  const { shown, send } = setup();
  await send()(1);
  const late = send();
  act(() => useUserInfo.setState({ token: 'another' }));
  expect(shown.current).toBeUndefined();
  await late(1);
  expect(shown.current).toBeUndefined();
});
