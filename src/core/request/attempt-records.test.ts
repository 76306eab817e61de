import { matches } from './attempt-records';

jest.mock('@/core/stores/attempts', () => ({ attemptsOf: () => [] }));

test.each([
  [12.5, 12.5, true],
  [12.5, '12.50', true],
  ['12.50', 12.5, true],
  [20, '20', true],
  [20, '20.00000000', true],
  [0.0000001, '0.00000010', true],
  [20, 200, false],
  [0, null, false],
  ['书款 ', '书款', true],
  ['', null, true],
  // ids that are too long for a number
  ['1935480127650349057', '1935480127650349056', false],
  ['013', '13', false],
  [undefined, 'anything', true],
])('%j, stored as %j', (sent, stored, isMatch) => {
  const attempt = { userId: '', kind: '', id: '', since: 0, summary: [], record: { value: sent } };
  expect(matches({ value: stored }, attempt)).toBe(isMatch);
});
