import type { MetricEntry } from '../api';
import {
  byWeight,
  formatRoundTime,
  mapMetricHistoryRound,
  mapMetricItems,
  previewMetrics,
} from './metrics';
import { drawRadar } from './radar';

const entries = (count: number): MetricEntry[] =>
  Array.from({ length: count }, (_, place) => ({
    metricKey: `m${place}`,
    name: `M${place}`,
    score: 50,
    weight: 10,
    sort: place,
  }));

const scored = (...scores: (number | string)[]) =>
  mapMetricItems(scores.map((score, sort) => ({ name: `名${sort}`, score, sort })));

test('metrics keep the order of the server, or are sorted by weight', () => {
  const given = [
    { metricId: 3, name: 'c', weight: '20', sort: 3 },
    { metricKey: 'a', name: 'a', weight: 10, sort: 1 },
    { metricKey: 'b', name: '', weight: 20, sort: 2, score: 'x' },
  ];
  const items = mapMetricItems(given);
  expect(items.map(({ id }) => id)).toEqual(['a', 'b', '3']);
  expect(items[1]).toMatchObject({ name: '-', score: 0 });
  expect(byWeight(items).map(({ id }) => id)).toEqual(['b', '3', 'a']);
  expect(given[0]?.name).toBe('c');
});

test.each([
  [6, 6, 6, false],
  [6, 7, 5, true],
  [3, 4, 3, true],
  [6, undefined, 6, false],
  [7, undefined, 5, true],
])('a card with %p of %p metrics shows %p', (known, metricCount, named, hasMore) => {
  const record = { roundId: 1, metricsPreview: entries(known), metricCount };
  const preview = previewMetrics(mapMetricHistoryRound(record, 'Alpha'));
  expect([preview.shown.length, preview.hasMore]).toEqual([named, hasMore]);
});

test.each([
  ['2025-03-01 20:00:00', '2025-03-01 20:15:30', '2025-03-01 20:00 - 20:15'],
  ['2025-03-01 20:00:00', null, '2025-03-01 20:00'],
  [undefined, '2025-03-01 20:15:30', '2025-03-01 20:15'],
  [undefined, undefined, '-'],
])('a round from %p to %p', (start, end, shown) => {
  expect(formatRoundTime(start, end)).toBe(shown);
});

describe('the radar', () => {
  /** Distance of each score from the centre. */
  const distances = (metrics: ReturnType<typeof scored>) =>
    drawRadar(metrics)
      .shape?.split(' ')
      .map(point => {
        const [x = 0, y = 0] = point.split(',').map(Number);
        return Math.round(Math.hypot(x - 164.5, y - 112) * 10) / 10;
      });

  test('scores are scaled to the highest one', () => {
    expect(distances(scored(80, 40, 20))).toEqual([66, 33, 16.5]);
    expect(distances(scored(0.5, -3, 'x'))).toEqual([33, 0, 0]);
    expect(distances(scored(120, 60, 30, 0, 0, 0, 0, 0, 0))?.[0]).toBe(60);
  });

  test('fewer than three metrics have axes, but no area', () => {
    const { axes, rings, shape, labels } = drawRadar(scored(5, 6));
    expect([axes.length, labels.length, rings.length, shape]).toEqual([2, 2, 0, undefined]);
    expect(axes[0]).toMatchObject({ x: 164.5, y: 46 });
    expect(drawRadar([]).labels).toEqual([]);
  });

  test('labels stay within the picture and off the chart', () => {
    for (let count = 3; count <= 12; count += 1) {
      const long = scored(...Array(count).fill(50)).map(item => ({
        ...item,
        name: '止损纪律执行程度表',
      }));
      for (const { text, dot, x } of drawRadar(long).labels) {
        expect(text).toBe('止损纪律执行程…');
        expect(dot.x).toBeGreaterThan(2);
        expect(x + 36).toBeLessThan(329);
      }
    }
    const [, right] = drawRadar(scored(1, 1, 1, 1)).labels;
    expect(right?.dot.x).toBeGreaterThanOrEqual(164.5 + 66);
  });
});
