import { isInvestable, missingText } from './amount';

test.each([
  ['100', 100, 100, true],
  ['100.00001', 100, null, false],
  ['50.1', 100, 50, false],
  ['50', 100, '50', true],
  ['0.000', 100, null, false],
  ['5.', 100, null, false],
  ['', 100, null, false],
  ['1', 100, 0, false],
])('investing %s with a balance of %d and a quota of %s', (amount, balance, quota, expected) => {
  expect(isInvestable(amount, balance, quota)).toBe(expected);
});

test.each([
  [37.255, '62.74%'],
  ['100', '0.00%'],
  [130, '0.00%'],
  [null, '100.00%'],
])('at a progress of %s, %s is missing', (rate, text) => expect(missingText(rate)).toBe(text));
