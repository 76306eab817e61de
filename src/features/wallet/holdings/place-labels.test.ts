import { placeLabels, type Place } from './place-labels';

const BOX = { height: 14, bottom: 250 };
const at = (...ys: number[]): Place[] => ys.map(y => ({ y, isRight: false }));
const placesOf = (labels: Place[]) => placeLabels(labels, BOX).map(({ y }) => y);

test.each([
  ['labels without overlap keep their position', [100, 50, 114], [100, 50, 114]],
  ['an overlapping label moves to the nearest free position', [100, 104], [100, 118]],
  ['labels at the edges move inside the chart', [2, 249], [9, 242]],
  ['labels without a free position are omitted', [30, 30, 30, 30, 30, 30, 30], [30, 44, 16, 58]],
])('%s', (_, wanted, found) => {
  expect(placesOf(at(...wanted))).toEqual(found);
});

test('labels on different sides of the ring do not move each other', () => {
  const labels = [...at(100), { y: 100, isRight: true }];
  expect(placesOf(labels)).toEqual([100, 100]);
});
