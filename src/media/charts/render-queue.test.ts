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
  const requests: { id: string; config: { data: number[] } }[] = [];
  queue.setWebViewRef(text => requests.push(JSON.parse(text)));
  queue.handleWebViewMessage({ type: 'ready' });
  const answer = (imageUri: string) =>
    queue.handleWebViewMessage({ type: 'chartRendered', id: requests.at(-1)?.id ?? '', imageUri });
  return { queue, requests, answer };
};

test('a rendered chart is cached for two minutes', async () => {
  const { queue, requests, answer } = setUp();
  const first = queue.renderChart(chart(3));
  answer(PICTURE);
  await expect(first).resolves.toBe(PICTURE);

  jest.advanceTimersByTime(119_999);
  await expect(queue.renderChart(chart(3))).resolves.toBe(PICTURE);
  expect(requests).toHaveLength(1);
  jest.advanceTimersByTime(1);
  void queue.renderChart(chart(3));
  expect(requests).toHaveLength(2);
});

test('charts requested together are rendered one after the other', async () => {
  const { queue, requests, answer } = setUp();
  const charts = [queue.renderChart(chart(3)), queue.renderChart(chart(4))];
  expect(requests).toHaveLength(1);
  answer(`${PICTURE}3`);
  answer(`${PICTURE}4`);
  await expect(Promise.all(charts)).resolves.toEqual([`${PICTURE}3`, `${PICTURE}4`]);
});

test.each([
  [100, 6000],
  [600, 10_000],
])(
  'a chart of %d points times out after %d ms, and after two retries the next chart is rendered',
  async (points, limit) => {
    const { queue, requests } = setUp();
    const outcome = queue.renderChart(chart(points)).catch((error: Error) => error.message);
    await jest.advanceTimersByTimeAsync(2 * limit);
    expect(requests.map(({ id }) => id.replace(/^\d+/, ''))).toEqual(['', '_retry_1', '_retry_2']);

    void queue.renderChart(chart(5)).catch(() => {});
    await jest.advanceTimersByTimeAsync(limit);
    await expect(outcome).resolves.toBe(`Chart render timeout after ${limit}ms`);
    expect(requests.at(-1)?.config.data).toHaveLength(5);
  },
);
