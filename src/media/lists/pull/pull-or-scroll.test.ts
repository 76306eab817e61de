/*
 * Checks how `pullOrScroll` sorts drags into pull, scroll or undecided, on both sides of the 5
 * point threshold and of the diagonal.
 */
import { pullOrScroll } from './pull-or-scroll';

// Columns: name, movement right, movement down, scroll offset, expected result.
test.each([
  ['a drag down from the top', 2, 6, 0, 'pull'],
  ['a drag that is still too short', 4, 5, 0, undefined],
  ['a drag down in scrolled content', 0, 6, 1, 'scroll'],
  ['a drag up', 0, -6, 0, 'scroll'],
  ['a drag to the side', -6, 4, 0, 'scroll'],
  ['a drag to the side and slightly less down', 20, 19, 0, 'scroll'],
  ['a drag exactly diagonally down', 6, 6, 0, undefined],
  ['a drag down in a list that has bounced above its top', 0, 6, -3, 'pull'],
])('%s', (_, right, down, scrolled, kind) => {
  expect(pullOrScroll(right, down, scrolled)).toBe(kind);
});
