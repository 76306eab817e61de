import { act, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { LoadMoreStatus } from './LoadMoreFooter';
import { RefreshFlatList } from './RefreshFlatList';

jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  default: { View: jest.requireActual('react-native').View },
}));
jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/ui/theme/theme', () => ({ useTheme: () => ({ text: {}, bg: {} }) }));
jest.mock('@/device/RefreshControl', () => ({ RefreshControl: () => null }));

const wait = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms));
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const reachEnd = () =>
  act(() => {
    screen.UNSAFE_getByType(FlatList).props.onEndReached({ distanceFromEnd: 0 });
  });

jest.useFakeTimers();

const { IDLE, LOADING, NO_MORE_DATA, ERROR } = LoadMoreStatus;

test.each<[name: string, props: object, loadMs: number, endsAtMs: number[], loads: number]>([
  ['the end reported twice loads one page', {}, 10, [0, 300], 1],
  ['the end of the next page loads another one', {}, 10, [0, 600], 2],
  ['the end reported during a load is ignored', {}, 2000, [0, 1000], 1],
  ['the end reported right after a slow load is ignored', {}, 1000, [0, 1050], 1],
  ['a failed page is loaded again', { loadMoreStatus: ERROR }, 10, [0], 1],
  ['nothing loads while the screen is loading', { loadMoreStatus: LOADING }, 10, [0], 0],
  ['nothing loads after the last page', { loadMoreStatus: NO_MORE_DATA }, 10, [0], 0],
  ['nothing loads if the screen has no more pages', { hasMore: false }, 10, [0], 0],
  ['nothing loads with paging disabled', { enableLoadMore: false }, 10, [0], 0],
  ['nothing loads for an empty list', { data: [] }, 10, [0], 0],
])('%s', async (_, props, loadMs, endsAtMs, loads) => {
  const load = jest.fn(() => wait(loadMs));
  render(<RefreshFlatList data={['row']} renderItem={() => null} onLoadMore={load} {...props} />);
  let now = 0;
  for (const end of endsAtMs) {
    await advance(end - now);
    now = end;
    reachEnd();
  }
  await advance(5000);
  expect(load).toHaveBeenCalledTimes(loads);
});

test('after a load that throws, the footer shows the status given by the screen, and the list can load again', async () => {
  const load = jest.fn(async () => {
    await wait(600);
    throw new Error('offline');
  });
  const list = (status: LoadMoreStatus) => (
    <RefreshFlatList
      data={['row']}
      renderItem={() => null}
      onLoadMore={load}
      loadMoreStatus={status}
    />
  );
  render(list(IDLE));
  reachEnd();
  await advance(500);
  expect(screen.getByText('正在加载更多')).toBeTruthy();
  await advance(200);
  expect(screen.queryByText('正在加载更多')).toBeNull();
  screen.rerender(list(ERROR));
  expect(screen.getByText('加载失败，请重试')).toBeTruthy();
  reachEnd();
  await advance(1000);
  expect(load).toHaveBeenCalledTimes(2);
});
