import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '@/core/request/result';
import { createKnown } from './known';
import { useUserInfo } from './session';

jest.mock('./session', () => ({
  useUserInfo: jest
    .requireActual<typeof import('zustand')>('zustand')
    .create(() => ({ token: '' })),
}));

/** A call whose answer comes when the test says so. */
const held = () => {
  let answer: (likes: number) => void = () => {};
  const call = new Promise<ApiResult<number>>(resolve => {
    answer = likes => resolve([null, likes]);
  });
  return { call: () => call, answer };
};

const setup = () => {
  const likes = createKnown<number>();
  const { result } = renderHook(() => likes.useFacts('7'));
  const ask = () => {
    const { call, answer } = held();
    const asked = likes.learnFrom(call, count => [['7', count]]);
    return (count: number) =>
      act(async () => {
        answer(count);
        await asked;
      });
  };
  return { likes, shown: result, ask };
};

test('an answer to an older question never undoes a newer one, or what the user has done', async () => {
  const { likes, shown, ask } = setup();
  const older = ask();
  const newer = ask();
  await newer(2);
  await older(1);
  expect(shown.current).toBe(2);

  const late = ask();
  act(() => likes.change('7', 3));
  await late(2);
  expect(shown.current).toBe(3);
});

test('nothing of one login reaches the next', async () => {
  const { shown, ask } = setup();
  await ask()(1);
  const late = ask();
  act(() => useUserInfo.setState({ token: 'another' }));
  expect(shown.current).toBeUndefined();
  await late(1);
  expect(shown.current).toBeUndefined();
});
