import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { usePreparedWaterfallData } from './use-prepared-waterfall-data';

type Item = { id?: number; title?: string; name?: string };

let prepareData: (items: Item[]) => Promise<unknown>;

/** Prepares several pages in parallel and waits until their titles are rendered for measuring. */
const prepare = async (...pages: Item[][]) => {
  let prepared: Promise<unknown> = Promise.resolve();
  await act(async () => {
    prepared = Promise.all(pages.map(items => prepareData(items)));
  });
  return { prepared };
};

/** Texts rendered for measuring. */
const measuredTexts = () => screen.queryAllByText(/./, { includeHiddenElements: true });

/** Simulates the text layout events, with ten characters per line. */
const layOut = async () => {
  for (const text of measuredTexts()) {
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

test('each distinct title is measured once', async () => {
  const page = titles('short', 'a title of three lines', 'short');
  const first = await prepare(page);
  expect(measuredTexts()).toHaveLength(2);
  await layOut();
  const heights = [{ titleHeight: 28 }, { titleHeight: 68, lineCount: 3 }, { titleHeight: 28 }];
  await expect(first.prepared).resolves.toMatchObject([heights]);

  const again = await prepare(page);
  expect(measuredTexts()).toHaveLength(0);
  await expect(again.prepared).resolves.toMatchObject([heights]);

  const edited = await prepare(titles('short, but no longer'));
  await layOut();
  await expect(edited.prepared).resolves.toMatchObject([[{ lineCount: 2 }]]);
});

test('two pages can be prepared in parallel', async () => {
  const { prepared } = await prepare(titles('one'), titles('of two lines'));
  await layOut();
  await layOut();
  await expect(prepared).resolves.toMatchObject([[{ lineCount: 1 }], [{ lineCount: 2 }]]);
});

test('an empty title counts as one line', async () => {
  const { prepared } = await prepare([{ name: '' }]);
  await act(() => jest.advanceTimersByTimeAsync(1100));
  await expect(prepared).resolves.toMatchObject([[{ lineCount: 1, titleHeight: 28 }]]);
});

test('titles are measured again when the card width changes', async () => {
  const window = Dimensions.get('window');
  await prepare(titles('short'));
  await layOut();
  act(() => Dimensions.set({ window: { ...window, width: 375 } }));
  const { prepared } = await prepare(titles('short'));
  expect(measuredTexts()).toHaveLength(1);
  await layOut();
  await expect(prepared).resolves.toMatchObject([[{ cardWidth: 183.5 }]]);
});
