import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { usePreparedWaterfallData } from './use-prepared-waterfall-data';

type Item = { id?: number; title?: string; name?: string };

let prepareData: (items: Item[]) => Promise<unknown>;

/** Asks for pages of items, all at once, up to the point where their titles are laid out. */
const prepare = async (...pages: Item[][]) => {
  let prepared: Promise<unknown> = Promise.resolve();
  await act(async () => {
    prepared = Promise.all(pages.map(items => prepareData(items)));
  });
  return { prepared };
};

/** The texts that are being laid out. */
const laidOut = () => screen.queryAllByText(/./, { includeHiddenElements: true });

/** Lets the system lay them out, with ten letters to a line. */
const layOut = async () => {
  for (const text of laidOut()) {
    const lines = Math.ceil(String(text.props.children).length / 10);
    const line = (_: unknown, place: number) => ({ y: place * 20, height: 20 });
    fireEvent(text, 'textLayout', { nativeEvent: { lines: Array.from({ length: lines }, line) } });
  }
  await act(() => jest.advanceTimersByTimeAsync(20));
};

const titles = (...names: string[]) => names.map((title, id) => ({ id, title }));

beforeEach(() => {
  jest.useFakeTimers();
  const { result } = renderHook(() => usePreparedWaterfallData());
  const { MeasurerComponent } = result.current;
  prepareData = items => result.current.prepareData(items);
  render(<MeasurerComponent />);
});
afterEach(() => jest.useRealTimers());

test('titles are measured once, and repeated ones together', async () => {
  const page = titles('short', 'a title of three lines', 'short');
  const first = await prepare(page);
  expect(laidOut()).toHaveLength(2);
  await layOut();
  const heights = [{ titleHeight: 28 }, { titleHeight: 68, lineCount: 3 }, { titleHeight: 28 }];
  await expect(first.prepared).resolves.toMatchObject([heights]);

  const again = await prepare(page);
  expect(laidOut()).toHaveLength(0);
  await expect(again.prepared).resolves.toMatchObject([heights]);

  const edited = await prepare(titles('short, but no longer'));
  await layOut();
  await expect(edited.prepared).resolves.toMatchObject([[{ lineCount: 2 }]]);
});

test('two pages at once are both answered', async () => {
  const { prepared } = await prepare(titles('one'), titles('of two lines'));
  await layOut();
  await layOut();
  await expect(prepared).resolves.toMatchObject([[{ lineCount: 1 }], [{ lineCount: 2 }]]);
});

test('a title that is never laid out counts as one line', async () => {
  const { prepared } = await prepare([{ name: '' }]);
  await act(() => jest.advanceTimersByTimeAsync(1100));
  await expect(prepared).resolves.toMatchObject([[{ lineCount: 1, titleHeight: 28 }]]);
});

test('cards of another width are measured anew', async () => {
  const window = Dimensions.get('window');
  await prepare(titles('short'));
  await layOut();
  act(() => Dimensions.set({ window: { ...window, width: 375 } }));
  const { prepared } = await prepare(titles('short'));
  expect(laidOut()).toHaveLength(1);
  await layOut();
  await expect(prepared).resolves.toMatchObject([[{ cardWidth: 183.5 }]]);
});
