import { placeLabels, type Place } from './place-labels';

const BOX = { height: 14, bottom: 250 };
const at = (...ys: number[]): Place[] => ys.map(y => ({ y, isRight: false }));
const placesOf = (labels: Place[]) => placeLabels(labels, BOX).map(({ y }) => y);

test.each([
  ['labels with room stay where they are', [100, 50, 114], [100, 50, 114]],
  ['one that would overlap moves as little as it must', [100, 104], [100, 118]],
  ['so does one at the edge', [2, 249], [9, 242]],
  ['the lighter ones of a crowd are left out', [30, 30, 30, 30, 30, 30, 30], [30, 44, 16, 58]],
])('%s', (_, wanted, found) => {
  expect(placesOf(at(...wanted))).toEqual(found);
});

test('the two sides of the ring do not know each other', () => {
  const labels = [...at(100), { y: 100, isRight: true }];
  expect(placesOf(labels)).toEqual([100, 100]);
});
