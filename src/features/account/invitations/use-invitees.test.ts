import { act, renderHook } from '@testing-library/react-native';
import type { InviteeQuery, InviteeRecord } from '../api';
import { useInvitees } from './use-invitees';

type Request = InviteeQuery & { respond: (result: unknown) => void };

const mockRequests: Request[] = [];
jest.mock('../api', () => ({
  getInviteUserPage: (query: InviteeQuery) =>
    new Promise(respond => mockRequests.push({ ...query, respond })),
}));

const invitees = (count: number, name = 'someone') =>
  Array.from({ length: count }, (): InviteeRecord => ({
    invitedNickname: name,
    inviteTime: '2026-05-01 08:00:00',
  }));
const respond = (records: InviteeRecord[] | null, total = records?.length) =>
  act(async () =>
    mockRequests.at(-1)?.respond(records ? [null, { records, total }] : [{}, undefined]),
  );

beforeEach(() => {
  mockRequests.length = 0;
});

test('a failed page can be loaded again, and the last page is recognised', async () => {
  const { result } = renderHook(useInvitees);
  await respond(invitees(30), 31);
  expect(result.current).toMatchObject({ total: 31, isEnd: false, loading: false });

  act(() => {
    result.current.loadMore();
  });
  act(() => {
    result.current.loadMore();
  });
  await respond(null);
  expect(result.current).toMatchObject({ page: 1, isEnd: false, loading: false });
  act(() => result.current.loadMore());
  await respond(invitees(1), 31);
  expect(mockRequests.map(({ current }) => current)).toEqual([1, 2, 2]);
  expect(result.current).toMatchObject({ page: 2, isEnd: true });
  expect(result.current.list).toHaveLength(31);
});

test('a new date range replaces the list, and a failed one leaves it unchanged', async () => {
  const { result } = renderHook(useInvitees);
  await respond(invitees(30, 'old'), 60);
  act(() => result.current.loadMore());
  const late = mockRequests.at(-1);
  act(() => result.current.filter([new Date(1000), new Date(2000)]));
  expect(mockRequests.at(-1)).toMatchObject({ current: 1, startTime: 1000, endTime: 2000 });
  expect(result.current.list).toHaveLength(30);
  await respond(invitees(2, 'new'));
  await act(async () => late?.respond([null, { records: invitees(30, 'old'), total: 60 }]));
  expect(result.current).toMatchObject({ total: 2, isEnd: true, isFiltered: true });
  expect(result.current.list).toEqual(invitees(2, 'new'));

  act(() => result.current.filter([new Date(5000), new Date(6000)]));
  await respond(null);
  expect(result.current).toMatchObject({ total: 2, range: { startTime: 1000, endTime: 2000 } });
  expect(result.current.request.error).toBeDefined();
  act(() => result.current.request.reload());
  expect(mockRequests.at(-1)).toMatchObject({ current: 1, startTime: 5000, endTime: 6000 });
});
