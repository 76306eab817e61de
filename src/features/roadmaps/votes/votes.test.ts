import { isComplete, shortfallVote, unansweredOf } from './ballot';
import { shortfallFigures } from './shortfall';
import { choicesOf, getArcPath, sectorsOf } from './vote-chart';

const NO_SPLIT = { agreeDetail: null };

/** Start and end of a sector in degrees, calculated from its path. */
const anglesOf = (path: string) => {
  const numbers = path.match(/-?[\d.]+(e-\d+)?/g)?.map(Number) ?? [];
  const angle = (x = 0, y = 0) =>
    (Math.round((Math.atan2(y - 160, x - 160) * 180) / Math.PI + 90) + 360) % 360;
  return [angle(numbers[7], numbers[8]), angle(numbers[0], numbers[1])];
};

test('choices are arranged clockwise from the top, with a gap after each', () => {
  const sectors = sectorsOf(choicesOf({ agreeRate: '0.6', disagreeRate: 0.4, ...NO_SPLIT }));
  expect(sectors.map(({ id, path }) => [id, ...anglesOf(path)])).toEqual([
    ['approve', 0, 208],
    ['oppose', 216, 352],
  ]);
});

test('a single choice fills the ring, with its label at the top', () => {
  const [sector, ...others] = sectorsOf(choicesOf({ agreeRate: 1.2 }));
  expect(others).toEqual([]);
  expect(sector).toMatchObject({ percent: 100, labelPoint: { y: expect.closeTo(35, 1) } });
});

test('a tiny share is a thin sector with all its tiles', () => {
  const result = {
    agreeRate: 0.99,
    disagreeRate: 0.01,
    disagreeDetail: { userRate: 0.002, orgRate: 0.008 },
  };
  const [, tiny] = sectorsOf(choicesOf(result));
  expect(anglesOf(tiny?.path ?? '')).toEqual([356, 358]);
  expect(tiny?.tiles.map(({ type }) => type)).toEqual(['directUser', 'institution']);
});

test('the labels of two tiny sectors do not overlap', () => {
  const sectors = sectorsOf(choicesOf({ agreeRate: 0.985, disagreeRate: 0.01, giveUpRate: 0.005 }));
  const [large, one, other] = sectors.map(({ labelPoint }) => labelPoint);
  expect(Math.hypot(one!.x - other!.x, one!.y - other!.y)).toBeGreaterThan(50);
  expect(large?.y).toBeGreaterThan(280);
});

test('tiles that exceed their sector are scaled down', () => {
  const split = { userRate: 0.3, projectRate: 0.3, otherRate: 0, orgRate: null };
  const [sector] = sectorsOf(choicesOf({ agreeRate: 0.5, agreeDetail: split, disagreeRate: 0.5 }));
  // half of the circle minus the gap, shared equally by two tiles
  const tile = (start: number, end: number) => getArcPath([34, 58.5], start + 0.8, end - 0.8);
  expect(sector?.tiles).toHaveLength(2);
  expect(sector?.tiles[0]?.path).toBe(tile(0, 86));
});

test.each([
  [
    'a lower amount for success',
    { targetFundAmount: 800, targetQelAmount: '1000' },
    55.5,
    80,
    '24.5%',
  ],
  ['only a target', { targetQelAmount: 1000 }, 55.5, 100, '44.5%'],
  ['more than the target', { targetQelAmount: 1000 }, 130, 100, '0.0%'],
  ['no target', { targetQelAmount: 0 }, 10, 0, '-10.0%'],
])('a shortfall with %s', (_, amounts, rate, line, gap) => {
  expect(shortfallFigures({ id: '1', status: 10, ...amounts }, rate)).toMatchObject({ line, gap });
});

test('the vote after a shortfall needs all answers, and 0 is a valid one', () => {
  const questions = [{ questionContent: 'A' }, { questionContent: 'B' }];
  expect(isComplete([], {})).toBe(false);
  expect(unansweredOf(questions, { 0: 0 })).toBe(1);
  expect(isComplete(questions, { 0: 0, 1: 'extend' })).toBe(true);
  expect(shortfallVote({ id: '7', status: 10 }, 'u', { 0: 0, 1: 'extend' })).toEqual({
    roadmapId: '7',
    voteType: 1,
    executeType: 0,
    extensionFund: 'extend',
    userId: 'u',
  });
  expect(shortfallVote({ id: '7', status: 12 }, 'u', { 0: 1, 1: 2 })).toEqual({
    roadmapId: '7',
    voteType: 2,
    voteStatus: 1,
    userId: 'u',
  });
});
