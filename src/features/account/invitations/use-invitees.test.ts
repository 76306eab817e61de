import { act, renderHook } from '@testing-library/react-native';
import type { InviteeQuery, InviteeRecord } from '../api';
import { useInvitees } from './use-invitees';

type Asked = InviteeQuery & { answer: (outcome: unknown) => void };

const mockAsked: Asked[] = [];
jest.mock('../api', () => ({
  getInviteUserPage: (query: InviteeQuery) =>
    new Promise(answer => mockAsked.push({ ...query, answer })),
}));

const people = (count: number, name = 'someone') =>
  Array.from({ length: count }, (): InviteeRecord => ({
    invitedNickname: name,
    inviteTime: '2026-05-01 08:00:00',
  }));
const answer = (records: InviteeRecord[] | null, total = records?.length) =>
  act(async () => mockAsked.at(-1)?.answer(records ? [null, { records, total }] : [{}, undefined]));

beforeEach(() => {
  mockAsked.length = 0;
});

test('a failed page is asked for again, and the end is told when it is there', async () => {
  const { result } = renderHook(useInvitees);
  await answer(people(30), 31);
  expect(result.current).toMatchObject({ total: 31, isEnd: false, loading: false });

  act(() => {
    result.current.loadMore();
  });
  act(() => {
    result.current.loadMore();
  });
  await answer(null);
  expect(result.current).toMatchObject({ page: 1, isEnd: false, loading: false });
  act(() => result.current.loadMore());
  await answer(people(1), 31);
  expect(mockAsked.map(({ current }) => current)).toEqual([1, 2, 2]);
  expect(result.current).toMatchObject({ page: 2, isEnd: true });
  expect(result.current.list).toHaveLength(31);
});

test('a new range drops the page of the old one; when it fails, all stays as it was', async () => {
  const { result } = renderHook(useInvitees);
  await answer(people(30, 'old'), 60);
  act(() => result.current.loadMore());
  const late = mockAsked.at(-1);
  act(() => result.current.filter([new Date(1000), new Date(2000)]));
  expect(mockAsked.at(-1)).toMatchObject({ current: 1, startTime: 1000, endTime: 2000 });
  expect(result.current.list).toHaveLength(30);
  await answer(people(2, 'new'));
  await act(async () => late?.answer([null, { records: people(30, 'old'), total: 60 }]));
  expect(result.current).toMatchObject({ total: 2, isEnd: true, isFiltered: true });
  expect(result.current.list).toEqual(people(2, 'new'));

  act(() => result.current.filter([new Date(5000), new Date(6000)]));
  await answer(null);
  expect(result.current).toMatchObject({ total: 2, range: { startTime: 1000, endTime: 2000 } });
});
