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
const at = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const reachEnd = () =>
  act(() => {
    screen.UNSAFE_getByType(FlatList).props.onEndReached({ distanceFromEnd: 0 });
  });

jest.useFakeTimers();

const { IDLE, LOADING, NO_MORE_DATA, ERROR } = LoadMoreStatus;

test.each<[name: string, given: object, takes: number, ends: number[], loads: number]>([
  ['a list that tells of its end twice', {}, 10, [0, 300], 1],
  ['the end of the next page', {}, 10, [0, 600], 2],
  ['an end while a page is on its way', {}, 2000, [0, 1000], 1],
  ['an end right after a slow page', {}, 1000, [0, 1050], 1],
  ['a page that failed', { loadMoreStatus: ERROR }, 10, [0], 1],
  ['a page that the screen already reads', { loadMoreStatus: LOADING }, 10, [0], 0],
  ['the last page', { loadMoreStatus: NO_MORE_DATA }, 10, [0], 0],
  ['a screen that knows of no more', { hasMore: false }, 10, [0], 0],
  ['a list without further pages', { enableLoadMore: false }, 10, [0], 0],
  ['no rows', { data: [] }, 10, [0], 0],
])('%s', async (_, given, takes, ends, loads) => {
  const load = jest.fn(() => wait(takes));
  render(<RefreshFlatList data={['row']} renderItem={() => null} onLoadMore={load} {...given} />);
  let now = 0;
  for (const end of ends) {
    await at(end - now);
    now = end;
    reachEnd();
  }
  await at(5000);
  expect(load).toHaveBeenCalledTimes(loads);
});

test('a load that throws leaves the footer to the screen, and the list can load again', async () => {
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
  await at(500);
  expect(screen.getByText('正在加载更多')).toBeTruthy();
  await at(200);
  expect(screen.queryByText('正在加载更多')).toBeNull();
  screen.rerender(list(ERROR));
  expect(screen.getByText('加载失败，请重试')).toBeTruthy();
  reachEnd();
  await at(1000);
  expect(load).toHaveBeenCalledTimes(2);
});
