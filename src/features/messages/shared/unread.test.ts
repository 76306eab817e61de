import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { getUnreadMessageCount } from '../api';
import { countUnread, useUnreadCount } from './unread';

jest.mock('@/core/stores/session', () => ({ useUserInfo: { subscribe: jest.fn() } }));
jest.mock('../api', () => ({ getUnreadMessageCount: jest.fn() }));

type Session = ReturnType<typeof useUserInfo.getState>;
type Counts = ApiResult<{ count: number }[]>;

const answers = (...given: (Counts | Promise<Counts>)[]) =>
  given.forEach(answer =>
    jest.mocked(getUnreadMessageCount).mockResolvedValueOnce(answer as Counts),
  );

const change = (before: string, token: string) =>
  jest
    .mocked(useUserInfo.subscribe)
    .mock.calls.forEach(([listener]) =>
      listener({ token } as Session, { token: before } as Session),
    );

test('the number adds up all kinds, and outlives a failure', async () => {
  answers([null, [{ count: 2 }, { count: 3 }]]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(5);
  answers([{ code: 500 }, undefined]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(5);
  answers([null, []]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(0);
});

test('a login learns nothing of the one before', async () => {
  answers([null, [{ count: 4 }]]);
  await countUnread();
  let answer: (counts: Counts) => void = () => {};
  answers(new Promise<Counts>(resolve => (answer = resolve)));
  const counting = countUnread();
  change('one', '');
  expect(useUnreadCount.getState()).toBe(0);
  change('', 'other');
  answer([null, [{ count: 4 }]]);
  await counting;
  expect(useUnreadCount.getState()).toBe(0);
});
