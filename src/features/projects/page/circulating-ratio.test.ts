import { circulatingRatio } from './circulating-ratio';

test.each([
  [undefined, '0%'],
  [{ liquid: 250, total: 1000 }, '25%'],
  [{ liquid: 1, total: 3 }, '33.33%'],
  [{ total: 3 }, '0%'],
  [{ liquid: 1 }, '0%'],
  [{ liquid: 1, total: 0 }, '0%'],
])('circulating ratio of %p: %s', (project, ratio) =>
  expect(circulatingRatio(project)).toBe(ratio),
);
