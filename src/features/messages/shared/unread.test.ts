import type { ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { getUnreadMessageCount } from '../api';
import { countUnread, useUnreadCount } from './unread';

jest.mock('@/core/stores/session', () => ({ useUserInfo: { subscribe: jest.fn() } }));
jest.mock('../api', () => ({ getUnreadMessageCount: jest.fn() }));

type Session = ReturnType<typeof useUserInfo.getState>;
type Counts = ApiResult<{ count: number }[]>;

const mockResponses = (...given: (Counts | Promise<Counts>)[]) =>
  given.forEach(answer =>
    jest.mocked(getUnreadMessageCount).mockResolvedValueOnce(answer as Counts),
  );

const changeToken = (before: string, token: string) =>
  jest
    .mocked(useUserInfo.subscribe)
    .mock.calls.forEach(([listener]) =>
      listener({ token } as Session, { token: before } as Session),
    );

test('the count is the sum of all kinds, and stays after a failed request', async () => {
  mockResponses([null, [{ count: 2 }, { count: 3 }]]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(5);
  mockResponses([{ code: 500 }, undefined]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(5);
  mockResponses([null, []]);
  await countUnread();
  expect(useUnreadCount.getState()).toBe(0);
});

test('the count is cleared on logout, and a late response for the old login is ignored', async () => {
  mockResponses([null, [{ count: 4 }]]);
  await countUnread();
  let respond: (counts: Counts) => void = () => {};
  mockResponses(new Promise<Counts>(resolve => (respond = resolve)));
  const counting = countUnread();
  changeToken('one', '');
  expect(useUnreadCount.getState()).toBe(0);
  changeToken('', 'other');
  respond([null, [{ count: 4 }]]);
  await counting;
  expect(useUnreadCount.getState()).toBe(0);
});
