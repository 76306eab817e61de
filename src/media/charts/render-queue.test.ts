import { ChartRenderQueue } from './render-queue';

const PICTURE = `data:image/png;base64,${'A'.repeat(100)}`;
const chart = (points: number) => ({
  data: Array.from({ length: points }, (_, place) => place),
  width: 90,
  height: 30,
  backgroundColor: '#242A38',
});

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));

const setUp = () => {
  const queue = new ChartRenderQueue();
  const asked: { id: string; config: { data: number[] } }[] = [];
  queue.setWebViewRef(text => asked.push(JSON.parse(text)));
  queue.handleWebViewMessage({ type: 'ready' });
  const answer = (imageUri: string) =>
    queue.handleWebViewMessage({ type: 'chartRendered', id: asked.at(-1)?.id ?? '', imageUri });
  return { queue, asked, answer };
};

test('a chart is drawn once in two minutes', async () => {
  const { queue, asked, answer } = setUp();
  const first = queue.renderChart(chart(3));
  answer(PICTURE);
  await expect(first).resolves.toBe(PICTURE);

  jest.advanceTimersByTime(119_999);
  await expect(queue.renderChart(chart(3))).resolves.toBe(PICTURE);
  expect(asked).toHaveLength(1);
  jest.advanceTimersByTime(1);
  void queue.renderChart(chart(3));
  expect(asked).toHaveLength(2);
});

test('charts asked for together are drawn one after the other, each under its own name', async () => {
  const { queue, asked, answer } = setUp();
  const charts = [queue.renderChart(chart(3)), queue.renderChart(chart(4))];
  expect(asked).toHaveLength(1);
  answer(`${PICTURE}3`);
  answer(`${PICTURE}4`);
  await expect(Promise.all(charts)).resolves.toEqual([`${PICTURE}3`, `${PICTURE}4`]);
});

test.each([
  [100, 6000],
  [600, 10_000],
])(
  '%d points may take %d ms, three times; then the next chart has its turn',
  async (points, limit) => {
    const { queue, asked } = setUp();
    const outcome = queue.renderChart(chart(points)).catch((error: Error) => error.message);
    await jest.advanceTimersByTimeAsync(2 * limit);
    expect(asked.map(({ id }) => id.replace(/^\d+/, ''))).toEqual(['', '_retry_1', '_retry_2']);

    void queue.renderChart(chart(5)).catch(() => {});
    await jest.advanceTimersByTimeAsync(limit);
    await expect(outcome).resolves.toBe(`Chart render timeout after ${limit}ms`);
    expect(asked.at(-1)?.config.data).toHaveLength(5);
  },
);
