import { readAmount } from './amount-text';

test.each([
  ['12.5', '12.5'],
  [' 1234.567 ', '1234.56'],
  ['007', '7'],
  ['.5', '0.5'],
  ['9080706050403', '908070605040'],
  ['', ''],
  ['1,000', undefined],
  ['-3', undefined],
  ['1.2.3', undefined],
  ['1e5', undefined],
])('"%s" becomes %s', (typed, amount) => {
  expect(readAmount(typed)).toBe(amount);
});
