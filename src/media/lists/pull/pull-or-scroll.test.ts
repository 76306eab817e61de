import { pullOrScroll } from './pull-or-scroll';

test.each([
  ['down from the top', 2, 6, 0, 'pull'],
  ['not far enough yet', 4, 5, 0, undefined],
  ['down in scrolled content', 0, 6, 1, 'scroll'],
  ['up', 0, -6, 0, 'scroll'],
  ['to the side', -6, 4, 0, 'scroll'],
  ['to the side and down', 20, 19, 0, 'scroll'],
  ['halfway between', 6, 6, 0, undefined],
  ['a list that bounces above its top', 0, 6, -3, 'pull'],
])('a finger that goes %s', (_, right, down, scrolled, kind) => {
  expect(pullOrScroll(right, down, scrolled)).toBe(kind);
});
